/*
 * Gathers what the previewer's own components need and provides it through one React context.
 * buildPreviewer assembles the stable part from boot and the GraphQL client: theme, images,
 * drawing components, navigation and authentication. The provider component then adds the current
 * dimensions. Because the two are memoized apart, a change of dimensions makes a new context value
 * without building authentication again.
 */
import { createContext, type ReactNode, useMemo } from 'react';
import { Animated } from 'react-native';
import loaderAnimation from '../../../assets/animations/loader.json';
import { previewerImages } from '../../../assets/images/previewer';
import { Render } from '../../../components/atoms';
import type { GraphqlClient } from '../../core/backend/graphql';
import type { Boot } from '../boot';
import { useGraphqlClient } from '../GraphqlProvider';
import { useDimentions } from '../useDimentions';
import { mapfontFamilyToFontName } from './iconFontNames';
import { idleRouting } from './idleRouting';
import { navigation } from './NavigationContainer';
import { buildPreviewerAuthentication } from './previewerAuthentication';
import { PreviewerTheme } from './previewerTheme';
import { buildSessionCollaborators } from './sessionCollaborators';

/**
 * Of Firebase only auth is passed on. ImageBackground is drawn by the same component as Image, and
 * AnimatedView comes straight from React Native.
 */
const buildPreviewer = (boot: Boot, graphqlClient: GraphqlClient) => ({
  mapfontFamilyToFontName: mapfontFamilyToFontName(boot.platformOS),
  theme: PreviewerTheme,
  imageSources: previewerImages,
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
  firebase: { auth: boot.firebase.auth },
  navigation,
  auth: buildPreviewerAuthentication(buildSessionCollaborators(boot, graphqlClient)),
  alert: boot.alert,
});

type Previewer = ReturnType<typeof buildPreviewer> & { dimentions: ReturnType<typeof useDimentions> };

/** What the components share that the platform's app previewer draws with. No page of an app reads it. */
export const PreviewerContext = createContext<Previewer | undefined>(undefined);

export function PreviewerAppContext({ boot, children }: { boot: Boot; children: ReactNode }) {
  const dimentions = useDimentions();
  const graphqlClient = useGraphqlClient();
  // Both boot and the client must keep their identity between renders, or everything is built anew
  // each time.
  const previewer = useMemo(() => buildPreviewer(boot, graphqlClient), [boot, graphqlClient]);
  // Consumers render again when this object changes, so it is renewed only along with one of its
  // two sources.
  const value = useMemo(() => ({ ...previewer, dimentions }), [previewer, dimentions]);
  return <PreviewerContext.Provider value={value}>{children}</PreviewerContext.Provider>;
}
