/**
 * Fixed ids for the controls of `signInPage`, written as a tree in which indentation means
 * nesting. The column's five children keep the page's order: header, two fields, link, button.
 * Quoted words are texts found inside a control.
 */
export const ids = `
page
  wrapper
    inner
      wrapper 613975d0-db25-11ea-b717-c38a832e6dd6
        inner 61399ce0-db25-11ea-b717-c38a832e6dd6
          wrapper 1e98ff30-2411-11ec-b4dc-3b7127ee2888 onPress=1e997460-2411-11ec-b4dc-3b7127ee2888
            inner 1e992640-2411-11ec-b4dc-3b7127ee2888
              icon "arrow-left" 1e992641-2411-11ec-b4dc-3b7127ee2888
        inner 6ca8dbe0-db25-11ea-b717-c38a832e6dd6
          text "Bienvenido, iniciar sesión." 780926c0-db25-11ea-b717-c38a832e6dd6
        inner 207f55f0-2412-11ec-b4dc-3b7127ee2888
      wrapper "Email"
      wrapper "Contraseña"
      wrapper "He olvidado mi contraseña"
      button "Entrar"
  bottomMenuSheet
`;
