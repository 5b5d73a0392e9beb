/*
 * Assembles account steps from small builders and gathers them in one exported object, the
 * processes apart from the loose steps. The builders take the step id as an argument, so the same
 * change can stand in several places under different ids. Order is expressed by nesting: whatever
 * must wait for a write or a sign-out stands inside the outcome of that step. The entries of the
 * steps list do not read each other's results.
 */
import { userBlock } from '../controlNames/account';
import { pages } from '../names';
import { processes } from '../processes';
import { alert, change, hide, hideLoader, replaceAllWith, show } from '../steps/shared/common';
import { follow, keepInMember, remove, save } from '../steps/shared/database';
import { convert } from '../steps/shared/values';
import {
  type Output,
  outputOf,
  processBody,
  recordOf,
  runProcess,
  type Step,
  type StepId,
  step,
  text,
  userEmail,
  userId,
  userName,
  userPhoto,
} from '../vocabulary';

/** Further ways to fill the side menu, to sign out, to open the page that fits and to change the status. */

const signatures = {
  fillUserBlock2: {
    id: '5sYvUua7qaL4Ch1AfSP6Kt',
    name: 'datos de usuario',
    inputs: [],
    outcomes: [],
  },
  redirectUser3: {
    id: 'nnhWFQ5EvjNvvHDNNzKvDX',
    name: 'Redirigir usuario',
    inputs: [],
    outcomes: [],
  },
  fillUserBlock3: {
    id: 'xuj8KpywNW3D93hXm9BzLC',
    name: 'datos de usuario',
    inputs: [],
    outcomes: [],
  },
} as const;

/**
 * The id comes from the caller because both fill processes below contain this change, each as a
 * step of its own.
 */
const showName = (id: StepId) => change(id, userBlock.name, 'text', userName, { note: 'User name' });

const showEmail = (id: StepId) => change(id, userBlock.email, 'text', userEmail, { note: 'User email' });

/**
 * Sets 'backgroundImage' where name and email set 'text', so the photo control has to be one that
 * carries a background.
 */
const showPhoto = (id: StepId) => change(id, userBlock.photo, 'backgroundImage', userPhoto);
/**
 * Links two steps of fillUserBlock3: takeLetter runs under this id, and showLetter reads the value
 * from it.
 */
const letterOfThird = outputOf('func_qLGWrsWN968G22kQts2NTX');

/**
 * Cuts from position 0 up to but not including 1, so 'Ana' becomes 'A'. It is disabled together
 * with showLetter; enabling showLetter alone would show the result of a step that has not run.
 */
const takeLetter = (id: StepId) =>
  convert(id, userName, 'string', ['slice', '0,1'], { note: 'First letter', disabled: true });

/**
 * Has to come after the takeLetter step whose output is handed in.
 */
const showLetter = (id: StepId, letter: Output) =>
  change(id, userBlock.letter, 'text', letter.value, { note: 'Modify letter', disabled: true });

/**
 * Needs no inputs, since name, email and photo are bindings to the signed-in user.
 */
const fillUserBlock2 = processBody(signatures.fillUserBlock2, [
  showName('func_fEj918JJW8S1w2EZnKyLqU'),
  showEmail('func_2eCjUKe3jK775oMFwMDiZH'),
  takeLetter('func_m2HAodjQHfJhgmjE6yFhF7'),
  showPhoto('func_6woNv1B25BnqTfeyHQCy4S'),
]);

/**
 * Besides the user's data, this one settles the control meant for iOS. Each system sets the
 * visibility outright, so the result does not depend on whether the control was shown before.
 */
const fillUserBlock3 = processBody(signatures.fillUserBlock3, [
  showName('func_jgrAMgiAGvi5DLBoWf75bW'),
  showEmail('func_a7Pz5fZetpBRt7Yf89H8Pk'),
  takeLetter(letterOfThird.id),
  showLetter('func_i3DnV65khVvTDyfCLi9PhF', letterOfThird),
  showPhoto('func_gbbFydpGkcEp9XnbyUgPsh'),
  step('func_4T9a4F4MsQ9En3Q1JtGis2', 'basedOnCurrentOs', undefined, {
    onIos: [show('func_2DtKuvbNSEnKikynyvcrMr', userBlock.onlyOnIos)],
    onAndroid: [hide('func_7XtmmL4bFNTe53JxiKkvLQ', userBlock.onlyOnIos)],
    onWeb: [hide('func_j4XYdA1DrwpZWBq7MCyLcP', userBlock.onlyOnIos)],
  }),
]);

/**
 * Step id -> page that it opens. The id is the key because several steps lead to the same page.
 * Object.entries returns the keys as plain strings, hence the cast to StepId below, which also
 * means that the compiler does not check the ids written here.
 */
const openings: Record<string, string> = {
  func_dyHFkKji45FNs6GHJQs6iE: pages.underReview,
  func_hYQoXUPVyifck6pxpeXiiz: pages.underReview,
  func_kVDvL8mVpZVv41UquS4oXc: pages.underReview,
  func_kgwDUoRLAyQYGb89eZymxq: pages.underReview,
  func_5vGCjirUuMPaA78aNkhjnR: pages.profile,
  func_mqwvQUZmdVfmaWiDweSZT8: pages.start,
};
/**
 * Page values for the registration page, shared by the two steps that open it. They are the text
 * 'NO' and not false, so a test for them has to compare texts.
 */
const noPhotos = { FotoPerfil: text('NO'), INEFrontal: text('NO'), INETrasera: text('NO') };

/**
 * Passes straight on to redirectUser, where the page is chosen.
 */
const redirectUser3 = processBody(signatures.redirectUser3, [
  runProcess('func_uXJUQ1DJNz8kyvXNSVqZa3', processes.redirectUser),
]);

/**
 * Runs in place of the steps after the sign-out, so the user stays on the page and can try again.
 */
const failed = [alert('No se pudo cerrar la sesión. Inténtalo de nuevo.')];

/**
 * Whatever is in then waits for a successful logout, so the landing page does not open for
 * somebody who is still signed in.
 */
const signOut = (id: StepId | undefined, then: Step[]) =>
  step(id, 'logout', undefined, { successProcess: then, errorProcess: failed });

/**
 * Shared by the step that saves the request and the one that removes it, so that both mean the
 * same record. The user's id is the last part, which leaves room for one request per user.
 */
const deletionRequest = ['Solicitudes de eliminacion de cuentas', userId];

/** One write after another. */
const copyStatus = (approved: StepId, member: StepId, status: string, then: Step) =>
  save(approved, ['Solicitudes aprobadas', userId], recordOf({ Status: text(status) }), {
    onEnd: [keepInMember(member, 'status', text(status), { then: [then] })],
  });

/**
 * With 'eliminar', copyStatus writes the approved record, then the member's status, then the
 * deletion request, and the loader is hidden after the last write. With 'activo' the first two
 * writes are the same, and the chain ends by removing the request.
 */
export const unusedAccount = {
  processes: [fillUserBlock2, fillUserBlock3, redirectUser3],
  steps: [
    copyStatus(
      'func_cWj6c1j2TpYPwnzJ4DRepf',
      'func_izVjL3GTw2JcCaLprfyamP',
      'eliminar',
      save(
        'func_7TPVTPYZ83Deutsi98tgw4',
        deletionRequest,
        recordOf({ status: text('eliminar'), user_id: userId }),
        {
          sucessProcess: [hideLoader('func_pkV56WEoryJ2zDG6UfrbqS')],
        },
      ),
    ),
    copyStatus(
      'func_2PKP9tk5uGN7FfA7yaEAgC',
      'func_6pdVJpN1ge2JDVTiTnh5z1',
      'activo',
      remove('func_eCs3ZX1v8gjBesvJKw6nwj', deletionRequest),
    ),
    runProcess('func_5oUna2xy4BMv6suYMzqN4N', signatures.fillUserBlock2),
    runProcess('func_gmPjz93T92BVZQfGSYbCMX', processes.removeFromIndex, undefined, {
      success: [runProcess('func_d6r3ruN8D92mFfr74U5WhZ', processes.redirectUser2)],
    }),
    follow('func_followedStatus', ['Solicitudes', userId, 'Status']),
    runProcess('func_x7qhDLqXRmnBJ79QHhQpfU', processes.updateIndex, { id: userId }),
    ...Object.entries(openings).map(([id, page]) => replaceAllWith(id as StepId, page)),
    replaceAllWith('func_4k71cQX3etTcCsGAsYyDNd', pages.registration, noPhotos),
    replaceAllWith('func_eX22kMbpdL5D2UenkMa1rG', pages.registration, noPhotos),
    runProcess('func_b1G3memXw5qtbB7B3xybBM', processes.redirectUser2),
    signOut('func_6ubbdbRrNRGE2WscQEWoL', [replaceAllWith('func_tuBEi7auhtgGjzcpk6vu94', pages.landing)]),
    signOut('func_8Whmtpy9gFSMbZJNh1Yi9Q', [replaceAllWith('func_ow7MhjXkCG28uTWz5Gtpju', pages.landing)]),
    keepInMember('func_hKTf2XBYYmFv9aFq6oexWN', 'status', text('pendiente'), {
      then: [replaceAllWith('func_pKA7GATynnzhPQt1mJyeUR', pages.underReview)],
    }),
  ],
};
