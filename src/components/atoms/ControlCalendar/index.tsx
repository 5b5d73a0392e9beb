import { View, type ViewStyle } from 'react-native';
import { Calendar, type DateData, LocaleConfig } from 'react-native-calendars';
import { FontIcon } from '../FontIcon';
import { useGlobalFontFamily } from '../useGlobalFontFamily';
import { Agenda } from './Agenda';

const monthNames =
  'Enero Febrero Marzo Abril Mayo Junio Julio Agosto Septiembre Octubre Noviembre Diciembre'.split(' ');
const dayNames = 'Domingo Lunes Martes Miércoles Jueves Viernes Sábado'.split(' ');
LocaleConfig.locales.es = {
  monthNames,
  monthNamesShort: monthNames.map((name) => name.slice(0, 3)),
  dayNames,
  dayNamesShort: dayNames.map((name) => name.slice(0, 3)),
  today: 'Hoy',
};
LocaleConfig.defaultLocale = 'es';

type MarkedDates = Record<string, object>;

interface ControlCalendarProps {
  /** A list of days in place of a month. */
  isAgenda?: boolean;
  style?: ViewStyle;
  testID?: string;
  /** Days are written as "2024-12-31". */
  current?: string;
  minDate?: string;
  maxDate?: string;
  markedDates?: MarkedDates;
  onDayPress?: (day: DateData) => void;
}

export function ControlCalendar({ isAgenda, current, markedDates, style, ...props }: ControlCalendarProps) {
  const [, fontFamily] = useGlobalFontFamily();
  const fonts = {
    textDayFontFamily: fontFamily,
    textMonthFontFamily: fontFamily,
    textDayHeaderFontFamily: fontFamily,
  };
  if (isAgenda) {
    return (
      // The agenda fills its box, whatever height it is given itself.
      <View style={style} testID={props.testID}>
        {/* It has no items. The library's own list of them would draw itself again without end. */}
        <Agenda theme={{ ...agendaTheme, ...fonts }} renderList={() => <View />} />
      </View>
    );
  }
  return (
    <Calendar
      // The calendar turns to the month of a new date only when it is built anew.
      key={current}
      {...props}
      current={current}
      style={style}
      markingType="period"
      markedDates={getMarkedDates(current, markedDates)}
      renderArrow={(direction: 'left' | 'right') => (
        <FontIcon
          name={`chevron-${direction}`}
          size={24}
          color="#1087ff"
          accessibilityLabel={direction === 'left' ? 'Mes anterior' : 'Mes siguiente'}
        />
      )}
      theme={fonts}
    />
  );
}

const getMarkedDates = (current?: string, markedDates: MarkedDates = {}): MarkedDates =>
  current
    ? { [current]: { selected: true, color: '#1087ff', accessibilityLabel: 'Elegido' }, ...markedDates }
    : markedDates;

const agendaTheme = {
  agendaDayTextColor: 'yellow',
  agendaDayNumColor: 'green',
  agendaTodayColor: 'red',
  agendaKnobColor: 'gray',
};
