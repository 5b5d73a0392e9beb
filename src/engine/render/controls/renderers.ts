import type { ComponentType } from 'react';
import type { RendererProps } from '../RendererProps';
import { BannerAdRenderer } from './BannerAdRenderer';
import { BottomMenuSheetRenderer } from './BottomMenuSheetRenderer';
import { ButtonRenderer } from './ButtonRenderer';
import { CalendarRenderer } from './CalendarRenderer';
import { CameraViewRenderer } from './CameraViewRenderer';
import { CheckboxRenderer } from './CheckboxRenderer';
import { ContainerRenderer } from './ContainerRenderer';
import { DatePickerRender } from './DatePickerRender';
import { FlatListRenderer } from './FlatListRenderer';
import { GraphicRenderer } from './GraphicRenderer';
import { IconRenderer } from './IconRenderer';
import { ImageRenderer } from './ImageRenderer';
import { JitsiMeetRenderer } from './JitsiMeetRenderer';
import { MapRenderer } from './MapRenderer';
import { PageRenderer } from './PageRenderer';
import { PickerRenderer } from './PickerRenderer';
import { RadioButtonRender } from './RadioButtonRender';
import { SectionListRenderer } from './SectionListRenderer';
import { SideMenuRenderer } from './SideMenuRenderer';
import { SliderRenderer } from './SliderRenderer';
import { SwiperRender } from './SwiperRender';
import { SwitchRenderer } from './SwitchRenderer';
import { TextAreaRenderer } from './TextAreaRenderer';
import { TextInputRenderer } from './TextInputRenderer';
import { VideoViewRenderer } from './VideoViewRenderer';
import { WebViewRenderer } from './WebViewRenderer';

/** What draws each control, by the tag in its record. A tag that is not here draws nothing. */
export const renderers: Record<string, ComponentType<RendererProps> | undefined> = {
  page: PageRenderer,
  sideMenu: SideMenuRenderer,
  bottomMenuSheet: BottomMenuSheetRenderer,

  View: ContainerRenderer,
  parallax: ContainerRenderer,
  ScrollView: ContainerRenderer,
  topNavBar: ContainerRenderer,

  text: TextAreaRenderer,
  icon: IconRenderer,
  image: ImageRenderer,
  button: ButtonRenderer,
  fileInput: ButtonRenderer,

  ionitem: TextInputRenderer,
  Picker: PickerRenderer,
  datePicker: DatePickerRender,
  radio: RadioButtonRender,
  checkbox: CheckboxRenderer,
  switch: SwitchRenderer,
  slider: SliderRenderer,

  flatList: FlatListRenderer,
  sectionList: SectionListRenderer,
  Swiper: SwiperRender,

  map: MapRenderer,
  webView: WebViewRenderer,
  video: VideoViewRenderer,
  videoView: VideoViewRenderer,
  camera: CameraViewRenderer,
  calendar: CalendarRenderer,
  graphicView: GraphicRenderer,
  bannerAd: BannerAdRenderer,
  jitsiMeet: JitsiMeetRenderer,
};
