/**
 * An outline of the recharge page, a control to a line, with indentation for nesting;
 * `recharge.ts` hands it to `page` as `ids`.
 */
export const ids = `
page
  wrapper "arrow-left"
  wrapper
    inner
      text "Seleccione una opción a recargar" 9ca530f2-20d4-11ec-8ec3-05a7227da904
      wrapper "Nombre"
      text "Transferencia bancaria"
      text
      wrapper "Monto a recargar:"
      text "Nº de comprobante:"
      ionitem "00254"
      wrapper "0000-0000-0000-0000"
      wrapper "0000000000"
      wrapper "Adjuntar o tomar Comprobante "
  wrapper "Enviar Pago"
  bottomMenuSheet "photo_library"
`;
