/*
 * Binds the names that renderers draw by to the components behind them, in one table. Names and
 * components needn't match: SvgIcon is FontIcon, PickerView is ControlPicker, and Image and
 * ImageBackground share ControlImage. Imports name no platform, so the bundler chooses: for
 * ControlWebView, browsers get index.web.tsx and phones index.tsx, and both must therefore take
 * the same props. The type at the end is derived from the table, so a change to an entry reaches
 * the code that is typed by it.
 */
import { Animated } from 'react-native';
import { ControlAnimatedFlatList } from './ControlAnimatedFlatList';
import { ControlBannerAd } from './ControlBannerAd';
import { ControlCalendar } from './ControlCalendar';
import { ControlCamera } from './ControlCamera';
import { ControlCameraView } from './ControlCameraView';
import { ControlCheckbox } from './ControlCheckbox';
import { ControlDatePicker } from './ControlDatePicker';
import { ControlGraphic } from './ControlGraphic';
import { ControlImage } from './ControlImage';
import { ControlLottie } from './ControlLottie';
import { ControlMapView } from './ControlMapView';
import { ControlPicker } from './ControlPicker';
import { ControlSafeAreaView } from './ControlSafeAreaView';
import { ControlSectionList } from './ControlSectionList';
import { ControlSkeletonContent } from './ControlSkeletonContent';
import { ControlSlider } from './ControlSlider';
import { ControlStatusBar } from './ControlStatusBar';
import { ControlSwitch } from './ControlSwitch';
import { ControlText } from './ControlText';
import { ControlTextInput } from './ControlTextInput';
import { ControlTouchableOpacity } from './ControlTouchableOpacity';
import { ControlVideo } from './ControlVideo';
import { ControlVideoView } from './ControlVideoView';
import { ControlWebView } from './ControlWebView';
import { FontIcon } from './FontIcon';
import { GooglePlacesAutocomplete } from './GooglePlacesAutocomplete';
import { ControlMapCircle, ControlMapMarker, ControlMapPolygon, ControlMapPolyLine } from './mapShapes';
import { RotationLock } from './RotationLock';
import { SvgImage } from './SvgImage';
import { TextInputMaskView } from './TextInputMaskView';
import {
  ControlFlatList,
  ControlKeyboardAvoidingView,
  ControlModal,
  ControlScrollView,
  ControlView,
} from './toolkit';

/**
 * Serves the names ImageViewer and JitsiMeet. Returning null is a valid result for a component, so
 * a renderer can draw either name and simply gets an empty place; an undefined entry would make
 * React throw.
 */
const drawNothing = () => null;

/**
 * Every element that the renderers draw with. None draws `AnimatedImage`, `AnimatedView`, `ImageBackground`,
 * `ImageViewer`, `MapCircle`, `MapPolyLine`, `MapPolygon` or `SkeletonContent` yet.
 */
export const Render = {
  AnimatedFlatList: ControlAnimatedFlatList,
  AnimatedImage: Animated.Image,
  AnimatedView: Animated.View,
  BannerAd: ControlBannerAd,
  Calendar: ControlCalendar,
  Camera: ControlCamera,
  CameraView: ControlCameraView,
  CheckBox: ControlCheckbox,
  DatePicker: ControlDatePicker,
  FlatList: ControlFlatList,
  GooglePlacesAutocomplete,
  Graphic: ControlGraphic,
  Image: ControlImage,
  ImageBackground: ControlImage,
  ImageViewer: drawNothing,
  JitsiMeet: drawNothing,
  KeyboardAvoidingView: ControlKeyboardAvoidingView,
  Lottie: ControlLottie,
  MapCircle: ControlMapCircle,
  MapMarker: ControlMapMarker,
  MapPolyLine: ControlMapPolyLine,
  MapPolygon: ControlMapPolygon,
  MapView: ControlMapView,
  Modal: ControlModal,
  PickerView: ControlPicker,
  RotationLock,
  SafeAreaView: ControlSafeAreaView,
  ScrollView: ControlScrollView,
  SectionList: ControlSectionList,
  SkeletonContent: ControlSkeletonContent,
  Slider: ControlSlider,
  StatusBar: ControlStatusBar,
  SvgIcon: FontIcon,
  SvgImage,
  Switch: ControlSwitch,
  Text: ControlText,
  TextInput: ControlTextInput,
  TextInputMask: TextInputMaskView,
  TouchableOpacity: ControlTouchableOpacity,
  Video: ControlVideo,
  VideoView: ControlVideoView,
  View: ControlView,
  WebView: ControlWebView,
};

/**
 * Follows the table, so it needs no upkeep of its own: RenderComponents['SvgIcon'] is the type of
 * FontIcon, props included. Removing or renaming an entry makes code that still uses the old name
 * through this type fail to compile.
 */
export type RenderComponents = typeof Render;
