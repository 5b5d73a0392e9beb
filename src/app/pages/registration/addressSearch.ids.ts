/**
 * Gives the identifiers of the address search page as an indented outline, which addressSearch.ts
 * passes to `page` as `ids`. Nesting and order mirror the page's controls. The 'ionitem' is the
 * address input: it has no identifier of its own here, only its change event, and is named through
 * `as` in the page.
 */
export const ids = `
page onLoad=evn_razT98svM5Ro4QzP3Fvfoa
  wrapper 3557e0e0-9af8-11ea-8f79-855d23a79de3
    inner 3557e0e1-9af8-11ea-8f79-855d23a79de3
      wrapper 2ce8a1d0-2411-11ec-b4dc-3b7127ee2888 onPress=2ce8eff0-2411-11ec-b4dc-3b7127ee2888
        inner 2ce8a1d1-2411-11ec-b4dc-3b7127ee2888
          icon "arrow-left" 2ce8a1d2-2411-11ec-b4dc-3b7127ee2888
    inner 3557e0e5-9af8-11ea-8f79-855d23a79de3
      text "Enviar solicitud" 2f172a40-db2d-11ea-b717-c38a832e6dd6
    inner 3557e0e6-9af8-11ea-8f79-855d23a79de3
  wrapper 3557e0e7-9af8-11ea-8f79-855d23a79de3
    inner 3557e0e8-9af8-11ea-8f79-855d23a79de3
      text "Dónde estás" 3557e0e9-9af8-11ea-8f79-855d23a79de3
      ionitem "Dirección de oficina" onChange=evn_xb9sCvKs8t2s8YsMQDp7hj
  wrapper 3557e0eb-9af8-11ea-8f79-855d23a79de3
    inner 3557e0ec-9af8-11ea-8f79-855d23a79de3
      wrapper 3557e0ed-9af8-11ea-8f79-855d23a79de3 onPress=evn_7e5s69mNZopZa96J47aSpk
        inner 3557e0ee-9af8-11ea-8f79-855d23a79de3
          text "Buscar en el mapa" 3557e0ef-9af8-11ea-8f79-855d23a79de3
  bottomMenuSheet
`;
