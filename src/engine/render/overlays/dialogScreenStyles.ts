import { StyleSheet } from 'react-native';

/** The look of a dialog that fills the screen. */
export const dialogScreenStyles = StyleSheet.create({
  modal: { flex: 1 },
  wrapper: {
    width: '100%',
    height: '100%',
    justifyContent: 'center',
    alignItems: 'center',
    backgroundColor: '#003892',
  },
  titleText: { fontSize: 22, textAlign: 'center', color: 'white', fontWeight: 'bold', margin: 15 },
  button: {
    width: '50%',
    height: 50,
    justifyContent: 'center',
    alignItems: 'center',
    borderRadius: 10,
    backgroundColor: '#ffb819',
    margin: 10,
  },
  buttonText: { color: 'white', fontWeight: 'bold' },
});
