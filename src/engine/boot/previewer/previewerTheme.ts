/** Colours of the screens that the engine draws itself, before any page is there. */
export const PreviewerTheme = { colors: { primary: { main: '#23818a', text: '#1b5c63' } } };
