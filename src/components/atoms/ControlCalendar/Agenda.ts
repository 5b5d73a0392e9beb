export { Agenda } from 'react-native-calendars';
