/**
 * Keeps the ids of the page for the session length as an indented tree, handed to page() by
 * sessionLength.ts. The five choices stand in the order of the page, 15, 30, 45, 60 and "Otro",
 * and each has its event on a wrapper without an id, inside an inner that has one. The text "min"
 * occurs five times, so a text alone does not identify a line; its place in the tree does.
 * "Regresar" has an id but no onPress, just as its button on the page has no steps.
 */
export const ids = `
page
  wrapper c1986fa0-9a2d-11ea-ba7b-bf691c5d38ce
    inner c1986fa1-9a2d-11ea-ba7b-bf691c5d38ce
    inner c1986fa2-9a2d-11ea-ba7b-bf691c5d38ce
      image 24150510-dc16-11ea-9155-a15efab452e0
    inner c1986fa3-9a2d-11ea-ba7b-bf691c5d38ce
  wrapper c1986fa4-9a2d-11ea-ba7b-bf691c5d38ce
    inner c1986fa5-9a2d-11ea-ba7b-bf691c5d38ce
      icon "camera-timer" 80768c00-dc18-11ea-9155-a15efab452e0
      text "Duración de sesiones" c1986fa6-9a2d-11ea-ba7b-bf691c5d38ce
      text "Intervalo entre un servicio y otro" 641bc9d0-dc18-11ea-9155-a15efab452e0
      wrapper c1986fa7-9a2d-11ea-ba7b-bf691c5d38ce
        inner c1986fa8-9a2d-11ea-ba7b-bf691c5d38ce
          text "Elige el tiempo de intervalo:" 73fd7e20-dc18-11ea-9155-a15efab452e0
          wrapper
            inner c1986faa-9a2d-11ea-ba7b-bf691c5d38ce
              wrapper onPress=evn_685a2qDHywk7tx7pga34cm
                inner c1986fac-9a2d-11ea-ba7b-bf691c5d38ce
                  text "15" c1986fad-9a2d-11ea-ba7b-bf691c5d38ce
                  text "min" c1986fae-9a2d-11ea-ba7b-bf691c5d38ce
            inner c1986faf-9a2d-11ea-ba7b-bf691c5d38ce
              wrapper onPress=evn_cAhXnpisXzAGi3vUD6wWiR
                inner c1986fb1-9a2d-11ea-ba7b-bf691c5d38ce
                  text "30" c1986fb2-9a2d-11ea-ba7b-bf691c5d38ce
                  text "min" c1986fb3-9a2d-11ea-ba7b-bf691c5d38ce
            inner c1986fb4-9a2d-11ea-ba7b-bf691c5d38ce
              wrapper onPress=evn_5fkhx1nyWuLNpmM4XBYesF
                inner c1986fb6-9a2d-11ea-ba7b-bf691c5d38ce
                  text "45" c1986fb7-9a2d-11ea-ba7b-bf691c5d38ce
                  text "min" c1986fb8-9a2d-11ea-ba7b-bf691c5d38ce
            inner c1986fb9-9a2d-11ea-ba7b-bf691c5d38ce
              wrapper onPress=evn_aTj5ttJYBFzTfMkzx1kuZD
                inner c1986fbb-9a2d-11ea-ba7b-bf691c5d38ce
                  text "60" c1986fbc-9a2d-11ea-ba7b-bf691c5d38ce
                  text "min" c1986fbd-9a2d-11ea-ba7b-bf691c5d38ce
            inner c1986fbe-9a2d-11ea-ba7b-bf691c5d38ce
              wrapper onPress=evn_ioyF7nbrmN8jEteqaWf26V
                inner c1986fc0-9a2d-11ea-ba7b-bf691c5d38ce
                  text "Otro" c1986fc1-9a2d-11ea-ba7b-bf691c5d38ce
          wrapper
            inner c19896b1-9a2d-11ea-ba7b-bf691c5d38ce
              text "DURACIÓN:" c19896b2-9a2d-11ea-ba7b-bf691c5d38ce
            inner c19896b3-9a2d-11ea-ba7b-bf691c5d38ce
              ionitem "120" onChange=evn_jZYro6mJm1xBtUsyhwDEh1
            inner c19896b5-9a2d-11ea-ba7b-bf691c5d38ce
              text "min" c19896b6-9a2d-11ea-ba7b-bf691c5d38ce
      text c19896b7-9a2d-11ea-ba7b-bf691c5d38ce
      wrapper c19896b8-9a2d-11ea-ba7b-bf691c5d38ce
        inner c19896b9-9a2d-11ea-ba7b-bf691c5d38ce
          button "Regresar" c19896ba-9a2d-11ea-ba7b-bf691c5d38ce
          button "Siguiente" c19896bc-9a2d-11ea-ba7b-bf691c5d38ce onPress=evn_fTSUdpbeiVstHknPBUyNNe
      button "Definir más tarde" c19896bd-9a2d-11ea-ba7b-bf691c5d38ce onPress=evn_fdJEYcxbRzHUNSAfp7Jvyy
  bottomMenuSheet
`;
