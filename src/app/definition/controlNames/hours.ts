import { box, button, checkbox, field, picker, words } from './kinds';

/** The controls with which a professional sets hours and session length. */

export const firstHours = {
  opening: picker('aa673dd3-9a2d-11ea-ba7b-bf691c5d38ce'),
  closing: picker('aa673dd9-9a2d-11ea-ba7b-bf691c5d38ce'),
};

/** In the order of the days' numbers. */
export const workingDays = {
  lunes: checkbox('b4e90f86-9a2d-11ea-ba7b-bf691c5d38ce'),
  martes: checkbox('b4e90f89-9a2d-11ea-ba7b-bf691c5d38ce'),
  miércoles: checkbox('b4e90f8c-9a2d-11ea-ba7b-bf691c5d38ce'),
  jueves: checkbox('b4e90f8f-9a2d-11ea-ba7b-bf691c5d38ce'),
  viernes: checkbox('b4e90f92-9a2d-11ea-ba7b-bf691c5d38ce'),
  sábado: checkbox('workingDays:saturday'),
  domingo: checkbox('workingDays:sunday'),
};
export type Weekday = keyof typeof workingDays;

export const week = box('1440830c-9d53-11ea-959a-ef746d0f3d31');

/** The ids in the sample row of the week. Every weekday's row is a copy of it. */
export const weekRow = {
  row: '1440830e-9d53-11ea-959a-ef746d0f3d31',
  iconColumn: '1440830f-9d53-11ea-959a-ef746d0f3d31',
  tile: '14408310-9d53-11ea-959a-ef746d0f3d31',
  tileFace: '14408311-9d53-11ea-959a-ef746d0f3d31',
  icon: '14408312-9d53-11ea-959a-ef746d0f3d31',
  textColumn: '14408313-9d53-11ea-959a-ef746d0f3d31',
  texts: '14408314-9d53-11ea-959a-ef746d0f3d31',
  textStack: '14408315-9d53-11ea-959a-ef746d0f3d31',
  day: '14408316-9d53-11ea-959a-ef746d0f3d31',
  hours: '14408317-9d53-11ea-959a-ef746d0f3d31',
  chipColumn: '14408318-9d53-11ea-959a-ef746d0f3d31',
};

export const weekday = {
  name: words('243c9d2c-9d53-11ea-959a-ef746d0f3d31'),
  state: words('weekdayHours:state'),
  opening: picker('243c9d38-9d53-11ea-959a-ef746d0f3d31'),
  closing: picker('243c9d3e-9d53-11ea-959a-ef746d0f3d31'),
  remove: button('weekdayHours:remove'),
};

export const sessionLength = {
  choices: box('c1986fa9-9a2d-11ea-ba7b-bf691c5d38ce'),
  '15': box('c1986fab-9a2d-11ea-ba7b-bf691c5d38ce'),
  '30': box('c1986fb0-9a2d-11ea-ba7b-bf691c5d38ce'),
  '45': box('c1986fb5-9a2d-11ea-ba7b-bf691c5d38ce'),
  '60': box('c1986fba-9a2d-11ea-ba7b-bf691c5d38ce'),
  other: box('c1986fbf-9a2d-11ea-ba7b-bf691c5d38ce'),
  /** The row that "Otro" shows, and the field in it. */
  otherRow: box('c19896b0-9a2d-11ea-ba7b-bf691c5d38ce'),
  minutes: field('c19896b4-9a2d-11ea-ba7b-bf691c5d38ce'),
};
