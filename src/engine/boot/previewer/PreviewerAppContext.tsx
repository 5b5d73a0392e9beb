import { createContext, type ReactNode, useMemo } from 'react';
import { Animated } from 'react-native';
import loaderAnimation from '../../../assets/animations/loader.json';
import { imageStaticSourcesByFileName as images } from '../../../assets/images';
import { Render } from '../../../components/atoms';
import { buildGraphqlClient } from '../../core/backend/graphql';
import { setRendererCurrentUser } from '../../core/store/store';
import { localLoginWithFacebook, signInToFirebaseWithGoogle } from '../../functions/account/socialSessions';
import type { Boot } from '../boot';
import { useDimentions } from '../useDimentions';
import { authUserCreate, setAuthUserLocale } from './accountMutations';
import { buildPreviewerAuthentication } from './previewerAuthentication';
import { idleRouting, mapfontFamilyToFontName, navigation } from './previewerNavigation';
import { PreviewerTheme } from './previewerTheme';

const buildPreviewer = (boot: Boot) => {
  const { firebase, socialSignIn, secureStore, alert, getLanguageLocale } = boot;
  const graphqlClient = buildGraphqlClient(firebase.auth);
  return {
    mapfontFamilyToFontName: mapfontFamilyToFontName(boot.platformOS),
    theme: PreviewerTheme,
    // Only the build that previews apps ships these.
    imageSources: {
      quorvexLogo: images['quorvexLogo.png'],
      blockApp: images['block.png'],
      backgroundlist: images['background.png'],
      emoji: images['emoji.png'],
      robot: images['robot.png'],
    },
    lottieSources: { quorvexLoading: loaderAnimation },
    Render: {
      SafeAreaView: Render.SafeAreaView,
      StatusBar: Render.StatusBar,
      Text: Render.Text,
      TouchableOpacity: Render.TouchableOpacity,
      View: Render.View,
      Image: Render.Image,
      ImageBackground: Render.Image,
      Lottie: Render.Lottie,
      AnimatedFlatList: Render.AnimatedFlatList,
      ScrollView: Render.ScrollView,
      TextInput: Render.TextInput,
      KeyboardAvoidingView: Render.KeyboardAvoidingView,
      AnimatedView: Animated.View,
      FlatList: Render.FlatList,
      Modal: Render.Modal,
    },
    Animated,
    routing: idleRouting,
    firebase: { auth: firebase.auth },
    navigation,
    auth: buildPreviewerAuthentication({
      secureStore,
      firebase,
      setAuthUser: authUserCreate(graphqlClient, alert),
      setAuthUserLocale: setAuthUserLocale(graphqlClient, alert),
      setRendererCurrentUser: setRendererCurrentUser(boot.store),
      signInToFirebaseWithGoogle: signInToFirebaseWithGoogle(socialSignIn, firebase),
      signInToFirebaseWithFacebook: localLoginWithFacebook(socialSignIn, firebase),
      googleSignOut: socialSignIn.signOut,
      getI18nLocale: getLanguageLocale,
    }),
    alert,
  };
};

type Previewer = ReturnType<typeof buildPreviewer> & { dimentions: ReturnType<typeof useDimentions> };

/** What the components share that the platform's app previewer draws with. No page of an app reads it. */
export const PreviewerContext = createContext<Previewer | undefined>(undefined);

export function PreviewerAppContext({ boot, children }: { boot: Boot; children: ReactNode }) {
  const dimentions = useDimentions();
  const previewer = useMemo(() => buildPreviewer(boot), [boot]);
  const value = useMemo(() => ({ ...previewer, dimentions }), [previewer, dimentions]);
  return <PreviewerContext.Provider value={value}>{children}</PreviewerContext.Provider>;
}
