/**
 * Fixed ids for `appointmentPage`, nested by indentation. The three outer wrappers follow the
 * order of the page's controls: header, scrolling body, tab bar. The answer, cancel and finish
 * controls carry their ids in `appointment.ts` instead.
 */
export const ids = `
page onLoad=evn_niGXMkxzD3DJ9KgMFTTs9d
  wrapper "user"
  wrapper f9c07e0c-157d-11ec-afdf-4b9e5df044b3
    inner "Navegar" f9c07e0d-157d-11ec-afdf-4b9e5df044b3
  wrapper f5eac800-249e-11ec-be51-29969146811c
    inner
      wrapper "calendar" f5eac802-249e-11ec-be51-29969146811c
    inner
      wrapper "envelope-o" f5eb1622-249e-11ec-be51-29969146811c
    inner
      wrapper "home" f5eb6442-249e-11ec-be51-29969146811c
    inner
      wrapper "vector-polyline" f5eb6448-249e-11ec-be51-29969146811c
    inner
      wrapper f5ebb261-249e-11ec-be51-29969146811c
        inner
          icon "person" f5ebb263-249e-11ec-be51-29969146811c
          text "Perfil"
  bottomMenuSheet "Donde se atenderá la cita?"
`;
