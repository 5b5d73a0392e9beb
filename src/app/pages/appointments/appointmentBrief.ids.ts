/**
 * Fixed ids for a shorter view of an appointment, as an indented tree: a header with a back arrow,
 * a card of rows from "Fecha:" to "Cancelar", a tab bar and the bottom sheet. Lines may lack an
 * id, as "Nombre" does, or a quoted text, as the row before "Cancelar" does; such a row is told
 * apart by its place alone.
 */
export const ids = `
page
  wrapper 20dda3f0-a9e6-11ea-9fea-cdf7e97b7002
    inner
      wrapper "arrow-left" 7f2ca900-2411-11ec-b4dc-3b7127ee2888
    inner "Detalles de cita"
    inner
  wrapper 20dda3f8-a9e6-11ea-9fea-cdf7e97b7002
    inner 20dda3f9-a9e6-11ea-9fea-cdf7e97b7002
      wrapper "Fecha:" 20dda3fd-a9e6-11ea-9fea-cdf7e97b7002
      wrapper "Horario" 20dda403-a9e6-11ea-9fea-cdf7e97b7002
      wrapper "Estatus" 10098e70-a9e8-11ea-9fea-cdf7e97b7002
      wrapper "Nombre"
      wrapper "Teléfono"
      wrapper "Detalles"
      wrapper "Confirmar cita"
      wrapper "Ir a la cita"
      wrapper 2867d8e0-20d5-11ec-acaa-dfbe7a87e247
      wrapper "Cancelar"
  wrapper 6e9076f0-2414-11ec-b4dc-3b7127ee2888
    inner
      wrapper "calendar" 6e9076f2-2414-11ec-b4dc-3b7127ee2888
    inner
      wrapper "envelope-o" 6e913a42-2414-11ec-b4dc-3b7127ee2888
    inner
      wrapper "home" 6e91fd92-2414-11ec-b4dc-3b7127ee2888
    inner
      wrapper "vector-polyline" 6e9224a5-2414-11ec-b4dc-3b7127ee2888
    inner
      wrapper 6e92e7f2-2414-11ec-b4dc-3b7127ee2888
        inner
          icon "person" 6e92e7f4-2414-11ec-b4dc-3b7127ee2888
          text "Perfil"
  bottomMenuSheet
`;
