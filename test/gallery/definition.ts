/*
 * Assembles the gallery app from the page modules and adds a contents page with a button to each
 * of them. Building a page or button also registers its steps in the shared `functions` object,
 * which the definition takes by reference at the end. Step ids count up in the order of these
 * calls, so they depend on the order in which the modules are evaluated.
 */
import type { BuildOrders } from '../../src/engine/core/model';
import { box, button, constant, control, functions, page, rowsOf, step, text } from './kit';
import { basicsPage } from './pages/basics';
import { chartsPage } from './pages/charts';
import { choicesPage } from './pages/choices';
import { calendarsPage, datesPage } from './pages/dates';
import { faultsPage } from './pages/faults';
import { fieldsPage } from './pages/fields';
import { listsPage, longListPages } from './pages/lists';
import { mapsPage } from './pages/maps';
import { cameraPage, mediaPage } from './pages/media';
import { overlaysPage } from './pages/overlays';
import { servicesPage } from './pages/services';
import { swipersPage } from './pages/swipers';

/**
 * The order here is the order of the buttons on the contents page. Ids must differ, since the
 * pages are later keyed by id and a repeated one would replace the earlier page.
 */
const pages = [
  basicsPage,
  fieldsPage,
  choicesPage,
  datesPage,
  calendarsPage,
  listsPage,
  ...longListPages,
  swipersPage,
  mapsPage,
  mediaPage,
  cameraPage,
  chartsPage,
  overlaysPage,
  servicesPage,
  faultsPage,
];

/**
 * Each button registers its own step, which opens the page with empty params.
 */
const links = pages.map(({ id }) =>
  button(`open ${id}`, id, [step('pushWindow', { pageTransition: constant({ pageId: id, params: {} }) })]),
);

/**
 * Kept out of `pages`, so it gets no button to itself, and joined to them in the definition.
 */
const contents = page(
  'Galería',
  [
    box(
      'contents',
      { padding: 12 },
      rowsOf('contents', [
        ...links,
        button('open menu', 'Abrir menú', [step('openSideMenu')]),
        button('open sheet', 'Abrir hoja', [step('toggleBottomMenu')]),
      ]),
    ),
  ],
  {
    initialPage: true,
    sideMenu: true,
    bottomMenuSheet: control('bottomMenuSheet', 'sheet', {
      active: true,
      style: { width: '100%', height: 200, padding: 12, background: 'black:50' },
      controls: [
        text('sheet text', 'Una hoja'),
        button('close sheet', 'Quitar hoja', [step('toggleBottomMenu', { close: constant(true) })]),
      ],
    }),
  },
);

/** An app that shows a control of every tag. `npm run gallery` opens it in a browser. */
export const gallery: BuildOrders = {
  fontFamily: 'Fira Sans',
  googleApis: { googleApiKey: 'local' },
  palette: { shadeBases: { primary: '#4b5d7e', secondary: '#23818a', black: 'black' } },
  pages: Object.fromEntries([contents, ...pages].map((one) => [one.id, one])),
  menus: {
    sideMenu: control('sideMenu', 'menu', {
      style: { padding: 12 },
      controls: [text('menu text', 'Un menú'), button('close menu', 'Quitar menú', [step('openSideMenu')])],
    }),
  },
  functions,
};
