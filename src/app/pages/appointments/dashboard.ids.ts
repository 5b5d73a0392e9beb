/**
 * Outlines the dashboard's controls as an indented tree, passed to the page as `ids`; two entries
 * tie an icon to a fixed id.
 */
export const ids = `
page
  wrapper "user"
  wrapper "Hoy"
  wrapper
    inner
      wrapper "work"
      text "Recargas en Curso:"
      wrapper "check-circle"
      wrapper "Sin solicitudes"
      text "Recargas en Curso:"
      wrapper
        inner "check-circle" apVwpyBRQNPnEhpbAs697h
      wrapper "Sin solicitudes para el siguiente mes"
  wrapper
    inner "check-circle" 8e151b14-9c86-11ea-80bf-15dbdee73b97
  wrapper "calendar"
  wrapper "calendar"
  bottomMenuSheet
`;
