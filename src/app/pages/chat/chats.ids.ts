/**
 * Keeps the ids of the chats page as one indented tree, which chats.ts hands whole to page() as
 * ids. A line names the kind of control, then, where it has them, a quoted text, an id, and an
 * onPress= or onLoad= with an id of its own. Deeper indentation puts a control inside the one
 * above it. Some lines have no id and are told apart only by their text or their place. Line
 * breaks and leading spaces are part of the string, so reformatting the tree changes its value.
 */
export const ids = `
page onLoad=evn_6AgRhoSRdqfjJodz2gVYnG
  wrapper c3a21e20-dc1f-11ea-9155-a15efab452e0
    inner
      wrapper "user" b9f7bf90-2414-11ec-b4dc-3b7127ee2888 onPress=b9f882e0-2414-11ec-b4dc-3b7127ee2888
    inner
      text "Mensaje de cleintes" 00382a42-dcdf-11ea-ad11-01162d80c856
    inner
      wrapper c3a21e27-dc1f-11ea-9155-a15efab452e0 onPress=evn_rNRc23pcZVtqu1iAPxvFhb
        inner
          icon "help-with-circle" 8eiynyZJWk8hN9CR5DL1EF
          text "Ayuda" c3a21e2a-dc1f-11ea-9155-a15efab452e0
  wrapper 5d48e450-dcde-11ea-ad11-01162d80c856
    inner
      text "¡Activar suscripción!" 5d48e452-dcde-11ea-ad11-01162d80c856
      icon "work" 5d48e453-dcde-11ea-ad11-01162d80c856
  wrapper
    inner
      wrapper 6179e48a-a39e-11ea-a3e6-c5f386f261a7
        inner
          text "No tienes chats activos" 6179e48c-a39e-11ea-a3e6-c5f386f261a7
          icon "message-circle"
  wrapper
    inner 8062a491-a39e-11ea-a3e6-c5f386f261a7
      wrapper
        inner
        inner "Cliente"
        inner d69ef520-dc1f-11ea-9155-a15efab452e0
          wrapper fe40add0-dc1f-11ea-9155-a15efab452e0
            inner
              text "Detalles" fe40add2-dc1f-11ea-9155-a15efab452e0
  wrapper 9941b5f0-35a1-11ec-9573-fb6219757e71
    inner
      wrapper "calendar" 9941b5f2-35a1-11ec-9573-fb6219757e71 onPress=9941dd00-35a1-11ec-9573-fb6219757e71
    inner
      wrapper "envelope-o" 9941dd02-35a1-11ec-9573-fb6219757e71 onPress=99422b20-35a1-11ec-9573-fb6219757e71
    inner
      wrapper "home" 99422b22-35a1-11ec-9573-fb6219757e71 onPress=evn_6jNzRjWRQpZK3bDRPwAWkh
    inner
      wrapper "vector-polyline" 99422b28-35a1-11ec-9573-fb6219757e71 onPress=99427940-35a1-11ec-9573-fb6219757e71
    inner
      wrapper "wallet" 99427942-35a1-11ec-9573-fb6219757e71 onPress=9942a050-35a1-11ec-9573-fb6219757e71
  bottomMenuSheet
`;
