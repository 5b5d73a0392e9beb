/**
 * Keeps the ids of the week page as an indented tree, handed to page() by weekOverview.ts. The
 * single "Lunes" entry matches the one sample row there, so the other weekdays have no lines.
 */
export const ids = `
page onLoad=evn_2dzugG515vXtAT4Xr96Fvm
  wrapper "arrow-left"
  wrapper 14408308-9d53-11ea-959a-ef746d0f3d31
    inner 14408309-9d53-11ea-959a-ef746d0f3d31
      text "Disponibilidad" 1440830a-9d53-11ea-959a-ef746d0f3d31
      text 1440830b-9d53-11ea-959a-ef746d0f3d31
      wrapper
        inner 1440830d-9d53-11ea-959a-ef746d0f3d31
          wrapper
            inner "query_builder"
            inner "Lunes"
            inner
              wrapper 1b802020-dc1f-11ea-9155-a15efab452e0
                inner 1b802021-dc1f-11ea-9155-a15efab452e0
                  text "Detalles" 1b802022-dc1f-11ea-9155-a15efab452e0
  bottomMenuSheet
`;
