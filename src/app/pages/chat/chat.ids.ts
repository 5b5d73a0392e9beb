/**
 * Outlines the chat page's controls as an indented tree, handed to the page as `ids`. Besides the
 * ids of controls, some entries name an event, such as `onLoad` on the page or `onPress` on the
 * send button. The quoted words repeat captions, samples and icon names, for example 'Enviar' and
 * 'Mensaje...', while entries without an id show just their place in the nesting.
 */
export const ids = `
page onLoad=evn_nBR7GyvVudvrpPqnHnjgBq
  wrapper e44077b0-a39b-11ea-9531-cdc6d8353fdb
    inner e44077b1-a39b-11ea-9531-cdc6d8353fdb
      wrapper 73a722e0-2411-11ec-b4dc-3b7127ee2888 onPress=73a79810-2411-11ec-b4dc-3b7127ee2888
        inner 73a722e1-2411-11ec-b4dc-3b7127ee2888
          icon "arrow-left" 73a722e2-2411-11ec-b4dc-3b7127ee2888
    inner e44077b5-a39b-11ea-9531-cdc6d8353fdb
    inner e44077b7-a39b-11ea-9531-cdc6d8353fdb
      text "Chat con:" e44077b6-a39b-11ea-9531-cdc6d8353fdb
      text "-"
    inner 0c6605c0-47dd-11ec-aa01-31e476594237
  wrapper
    inner e44077b9-a39b-11ea-9531-cdc6d8353fdb
      wrapper
        inner
          wrapper
            inner "Mensaje de chat del usuario." 67ff9ee1-a39d-11ea-a3e6-c5f386f261a7
  wrapper
    inner e44077be-a39b-11ea-9531-cdc6d8353fdb
      wrapper e44077bf-a39b-11ea-9531-cdc6d8353fdb
        inner e44077c0-a39b-11ea-9531-cdc6d8353fdb
          text e44077c1-a39b-11ea-9531-cdc6d8353fdb
  wrapper e44077c2-a39b-11ea-9531-cdc6d8353fdb
    inner e44077c3-a39b-11ea-9531-cdc6d8353fdb
      wrapper e4409ec0-a39b-11ea-9531-cdc6d8353fdb
        inner "Mensaje..." e4409ec1-a39b-11ea-9531-cdc6d8353fdb
    inner 0042eaa0-47de-11ec-aa01-31e476594237
      button "Enviar" onPress=evn_rzpkBvieFw1yQaVBJg28Gh
  bottomMenuSheet
`;
