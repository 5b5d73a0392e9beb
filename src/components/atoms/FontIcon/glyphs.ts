/** Names such as "clockcircleo" come from an earlier edition of the font, which now writes "clock-circle". */
const earlierCircle = /^([a-z]+)circleo?$/;

/** The glyph's name in the current fonts. The definition writes "material" names with underscores. */
export const glyphName = (family: string, name: string): string => {
  if (family === 'material') return name.replaceAll('_', '-');
  return family === 'AntDesign' ? name.replace(earlierCircle, '$1-circle') : name;
};

/**
 * Words for glyphs that often stand alone on a button, for those who hear the
 * page. All other glyphs stand beside a text that says the same.
 */
export const glyphLabels: Record<string, string | undefined> = {
  'arrow-left': 'Atrás',
  arrow_back: 'Atrás',
  cancel: 'Cancelar',
  close: 'Cerrar',
  closecircleo: 'Cerrar',
  'help-with-circle': 'Ayuda',
  home: 'Inicio',
  menu: 'Menú',
  search: 'Buscar',
  send: 'Enviar',
  user: 'Perfil',
};
