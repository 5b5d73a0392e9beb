/*
 * Declares writes that put a member's region and photo both into the approved request and into the
 * member's own data. The region takes two independent steps, while each photo copy nests its
 * second write in the options of its first.
 */
import { profileFields } from '../controlNames/profile';
import { keepInMember, save } from '../steps/shared/database';
import { contentOf, outputOf, recordOf, type StepId, step, text, userId } from '../vocabulary';

/** The copies of a region and of a photo, each stored by a write of its own. */

const approved = ['Solicitudes aprobadas', userId];
const region = contentOf(profileFields.region);

/**
 * Both writes read the output of the same upload, so that upload has to be finished first. The
 * last two parameters are the ids of the writes, not places to write to.
 */
const copyPhoto = (upload: StepId, toApproved: StepId, toMember: StepId) => {
  const photo = outputOf(upload).value;
  return save(toApproved, approved, recordOf({ Fotografia: photo }), {
    sucessProcess: [step(toMember, 'updateAuthInfo', { key: text('photoURL'), value: photo })],
  });
};

export const unusedProfile = {
  processes: [],
  steps: [
    save('func_9b6k4mYDNq96jJgmGbJ3wD', approved, recordOf({ Region: region })),
    keepInMember('func_dhGVg2sXWDgU5syMUUJvK6', 'region', region),
    copyPhoto('func_7sYUjs54pJEBbjpV841Avn', 'func_2jXXvw7tLSY5HLEX4aPkRr', 'func_htfbiLfpomG1h3ufqftWWn'),
    copyPhoto('func_988J9ztGGhLiaTcN8nidFp', 'func_5yQA16kAAAF8csu59WtitS', 'func_tgttrBhJnJkmgpuV9Hc3un'),
    copyPhoto('func_rmzjSvXWBgCyfxpE7BndM6', 'func_3KGopQfxr2Dvga2HECrD3d', 'func_xcPrswRgzbvhvENLGsUQxe'),
    copyPhoto('func_aahVk3CVy4mKfb8w2DVknL', 'func_dPPS9SYsXvPuzxC4XhWmhp', 'func_iEE5zAxjnBevQx3HaN4QjF'),
  ],
};
