import type { ListInstructions } from '../../../src/engine/core/model';
import { box, constant, exhibit, page, step, text } from '../kit';

const people = [
  { name: 'Ana', town: 'León' },
  { name: 'Beto', town: 'León' },
  { name: 'Carla', town: 'Mérida' },
];

/** A list that its button fills with one row for each person. */
function list(tag: string, id: string, listOptions: ListInstructions['listOptions']) {
  const row = box(`${id}:row`, { width: '100%', height: 40 }, [text(`${id}:name`, '')]);
  const fill = step('pushCollectionDOM', {
    listData: constant(people),
    listInstructions: {
      source: 'listInstructions',
      subPath: {
        listControlId: id,
        listOptions,
        modifications: {
          [`${id}:name`]: {
            props: { text: { source: 'listItemData', subPath: { subAtribute: constant('name') } } },
          },
        },
      },
    },
  });
  return exhibit(
    tag,
    id,
    { listItemControlTemplate: row, style: { width: '100%', height: 260 } },
    { buttons: { [`Llenar ${id}`]: [fill] } },
  );
}

export const listsPage = page('Listas', [
  list('flatList', 'rows', {}),
  list('sectionList', 'sections', { categorytabsEnabled: true, categoryField: 'town' }),
]);
