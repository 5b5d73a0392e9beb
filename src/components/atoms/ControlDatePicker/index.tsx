/*
 * Shows a date as a pressable text and, once pressed, the platform's picker: dialogs on Android, a
 * wheel in a sliding modal elsewhere. Both pickers work with the value and limits that useDates
 * reads from the props. A choice leaves only through onDateChange, and the text in the field stays
 * the same until the caller hands in a new one.
 */
import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import {
  Modal,
  Platform,
  StyleSheet,
  type TextStyle,
  TouchableHighlight,
  TouchableOpacity,
  View,
} from 'react-native';
import { ControlText } from '../ControlText';
import type { DateMode } from './strDateToDate';
import { type ControlDatePickerProps, useDates } from './useDates';

/** A field with a date; a press opens the phone's own picker. */
export function ControlDatePicker(props: ControlDatePickerProps) {
  const { style, customStyles, date, mode = 'date', testID, onDateChange } = props;
  const [isOpen, setOpen] = useState(false);
  // Kept across renders while the props it reads stay the same, so a value that fell back to the
  // present moment doesn't move while the picker is open.
  const dates = useDates(props);

  return (
    <>
      <TouchableOpacity
        style={[customStyles?.dateInput, style]}
        testID={testID}
        onPress={() => setOpen(true)}
        accessibilityRole="button"
      >
        <ControlText style={customStyles?.dateText}>{date}</ControlText>
      </TouchableOpacity>
      {isOpen && Platform.OS === 'android' && (
        <AndroidDialog {...dates} mode={mode} onClose={() => setOpen(false)} onDateChange={onDateChange} />
      )}
      {Platform.OS !== 'android' && (
        <Modal visible={isOpen} transparent animationType="slide" onRequestClose={() => setOpen(false)}>
          <Wheel {...dates} mode={mode} onClose={() => setOpen(false)} onDateChange={onDateChange} />
        </Modal>
      )}
    </>
  );
}

/**
 * Value and limits come straight from useDates. Both pickers take the named props out and spread
 * the remaining limits into DateTimePicker.
 */
interface OpenPickerProps extends ReturnType<typeof useDates> {
  mode: DateMode;
  onClose: () => void;
  onDateChange?: (date: Date) => void;
}

/** Android has one dialog for the day and one for the time: "datetime" asks for both, one after the other. */
function AndroidDialog({ mode, value, onClose, onDateChange, ...limits }: OpenPickerProps) {
  // Filled only by the first step of "datetime". Once it is set, asksForDay turns false and the
  // key changes, which mounts a new dialog for the time.
  const [day, setDay] = useState<Date>();
  const asksForDay = mode !== 'time' && !day;
  return (
    <DateTimePicker
      key={asksForDay ? 'day' : 'time'}
      testID="dateTimePicker"
      value={day ?? value}
      mode={asksForDay ? 'date' : 'time'}
      {...limits}
      onDismiss={onClose}
      onValueChange={(_, date) => {
        // The day alone isn't reported: with 14 May picked, the second dialog starts from that
        // day, and its answer is the one that goes on.
        if (mode === 'datetime' && asksForDay) {
          setDay(date);
          return;
        }
        // Comes before the check of the limits, so a choice outside them closes the dialog too.
        onClose();
        // The dialog for the time knows no limits.
        const { minimumDate = date, maximumDate = date } = limits;
        // A missing limit was replaced by the date itself and so passes. The limits themselves are
        // allowed: with a minimum of 09:00, 09:00 is reported and 08:30 is dropped.
        if (date >= minimumDate && date <= maximumDate) onDateChange?.(date);
      }}
    />
  );
}

/** Mounted anew at each opening, so that a date turned to before "Cancel" is forgotten. */
function Wheel({ mode, onClose, onDateChange, value, ...limits }: OpenPickerProps) {
  // Empty until the wheel is turned, so "Done" on an untouched wheel closes it without reporting a
  // date.
  const [turnedTo, setTurnedTo] = useState<Date>();
  const finish = () => {
    if (turnedTo) onDateChange?.(turnedTo);
    onClose();
  };
  const button = (text: string, onPress: () => void, textStyle?: TextStyle) => (
    <TouchableHighlight
      style={styles.row}
      underlayColor="#f7f7f7"
      onPress={onPress}
      accessibilityRole="button"
    >
      <ControlText style={textStyle}>{text}</ControlText>
    </TouchableHighlight>
  );
  return (
    <View style={styles.content}>
      <View style={styles.row}>
        <DateTimePicker
          testID="dateTimePicker"
          style={styles.picker}
          display="spinner"
          value={turnedTo ?? value}
          mode={mode}
          {...limits}
          onValueChange={(_, date) => setTurnedTo(date)}
        />
      </View>
      {button('Done', finish)}
      {button('Cancel', onClose, styles.cancel)}
    </View>
  );
}

const styles = StyleSheet.create({
  content: {
    height: 50,
    borderRadius: 12,
    marginHorizontal: 8,
    marginBottom: 20,
    flexGrow: 1,
    justifyContent: 'flex-end',
  },
  row: {
    backgroundColor: '#ffffff',
    flexDirection: 'row',
    justifyContent: 'center',
    paddingVertical: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#DBDBDB',
    marginTop: 8,
    borderRadius: 12,
  },
  picker: { width: '100%' },
  cancel: { color: '#fa1616' },
});
