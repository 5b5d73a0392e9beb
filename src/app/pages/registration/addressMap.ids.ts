/**
 * Gives the identifiers of the map page's controls and events as an indented outline, which
 * addressMap.ts hands to `page` as `ids`. Two spaces of indent mean one level of nesting, and the
 * order follows that of `controls`, so a control moved there has its counterpart here. Quoted
 * words repeat a control's text or its icon without the 'material/' prefix. The address text and
 * the map carry no identifier here; the page names both through `as`.
 */
export const ids = `
page onLoad=evn_k7sJLuG5WmjDxehgfVdFeH
  wrapper 148d1a60-9af8-11ea-8f79-855d23a79de3
    inner 148d1a61-9af8-11ea-8f79-855d23a79de3
      wrapper 33e01450-2411-11ec-b4dc-3b7127ee2888 onPress=33e03b60-2411-11ec-b4dc-3b7127ee2888
        inner 33e01451-2411-11ec-b4dc-3b7127ee2888
          icon "arrow-left" 33e01452-2411-11ec-b4dc-3b7127ee2888
    inner 148d4172-9af8-11ea-8f79-855d23a79de3
      text "Tarvelio profesionales" 148d4173-9af8-11ea-8f79-855d23a79de3
    inner 148d4174-9af8-11ea-8f79-855d23a79de3
  wrapper 148d4175-9af8-11ea-8f79-855d23a79de3
    inner 148d4176-9af8-11ea-8f79-855d23a79de3
      text "Dirección de tu oficina" 148d4177-9af8-11ea-8f79-855d23a79de3
      text "Direccion"
  wrapper 148d4179-9af8-11ea-8f79-855d23a79de3
    inner 148d417a-9af8-11ea-8f79-855d23a79de3
      map onRegionChangeComplete=evn_rqRiQAQX9YLMBHbGLx2t25
      wrapper c682e4e0-9bbe-11ea-98ed-3be69b97ac94 onPress=evn_6Wzrb3kYDMRiuDToXXhmk
        inner c682e4e1-9bbe-11ea-98ed-3be69b97ac94
          icon "my_location" e81cbb30-9bbe-11ea-98ed-3be69b97ac94
        inner de584600-9bbe-11ea-98ed-3be69b97ac94
          text "Usar mi ubicación" cd728f30-9bbe-11ea-98ed-3be69b97ac94
      wrapper 148d417c-9af8-11ea-8f79-855d23a79de3
        inner 148d417d-9af8-11ea-8f79-855d23a79de3
          button "Seleccionar" 148d417e-9af8-11ea-8f79-855d23a79de3
      button "Guardar ubicación" 382c2f20-9bbf-11ea-98ed-3be69b97ac94 onPress=evn_27D3na4C3w8ZoAdXyaCb99
  bottomMenuSheet
`;
