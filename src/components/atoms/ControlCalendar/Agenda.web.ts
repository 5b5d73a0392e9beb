import { type AgendaProps, Agenda as PhoneAgenda } from 'react-native-calendars';

/** The library dims a touched knob with `setNativeProps`, which a browser's views lack. Here it never gets hold of the knob. */
export class Agenda extends PhoneAgenda {
  constructor(props: AgendaProps) {
    super(props);
    Object.assign(this, { knob: undefined });
  }
}
