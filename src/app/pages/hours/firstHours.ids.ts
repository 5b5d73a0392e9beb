/**
 * Keeps the ids for the page of the first hours as an indented tree, handed to page() by
 * firstHours.ts. The icon, the two headings and the "DE:" card stand without an id, with only
 * their text to mark them.
 */
export const ids = `
page
  wrapper aa6716b0-9a2d-11ea-ba7b-bf691c5d38ce
    inner aa6716b1-9a2d-11ea-ba7b-bf691c5d38ce
    inner aa6716b2-9a2d-11ea-ba7b-bf691c5d38ce
      image 17b43a20-dc16-11ea-9155-a15efab452e0
    inner aa673dc0-9a2d-11ea-ba7b-bf691c5d38ce
  wrapper aa673dc1-9a2d-11ea-ba7b-bf691c5d38ce
    inner aa673dc2-9a2d-11ea-ba7b-bf691c5d38ce
      icon "clockcircleo"
      text "Horario de disponibilidad"
      text "En qué horario puedes recibir citas"
      wrapper "DE:"
      text aa673dda-9a2d-11ea-ba7b-bf691c5d38ce
      wrapper aa673ddb-9a2d-11ea-ba7b-bf691c5d38ce
        inner aa673ddc-9a2d-11ea-ba7b-bf691c5d38ce
          button "Siguiente" aa673ddd-9a2d-11ea-ba7b-bf691c5d38ce
      button "Definir más tarde" aa673dde-9a2d-11ea-ba7b-bf691c5d38ce
  bottomMenuSheet
`;
