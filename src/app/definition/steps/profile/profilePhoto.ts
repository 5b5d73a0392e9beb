/*
 * Takes a picture from the picker or the camera, uploads it, saves the result in the
 * professional's record and member data, and then updates the search index. Both ways in pass
 * through `storePhoto` and differ in their step ids and in how the picture is obtained. They share
 * one remembered value, the latest picture, which decides after an upload whether its result is
 * still wanted.
 */
import { memory } from '../../memory';
import {
  type Binding,
  outputOf,
  pageValue,
  remembered,
  type Step,
  type StepId,
  step,
} from '../../vocabulary';
import { fillUserBlock } from '../account/userBlock';
import { change, closeSheet, fail, hideLoader, ifTrue, sayInMiddle } from '../shared/common';
import { remember } from '../shared/memory';
import { saveProfile } from '../shared/ownRecords';
import { pickPicture, takePicture, uploadPicture } from '../shared/photo';
import { updateSearchIndex } from '../shared/searchIndex';

/**
 * A new profile photo: picked or taken, then stored wherever the app and its
 * clients read it. Each way to a picture has steps of its own.
 */

/** The ids of the steps of one way, in the order in which they run. */
interface Way {
  upload: StepId;
  store: StepId;
  /**
   * May be missing, as on iOS. The index update is built all the same, just without an id of its
   * own.
   */
  index?: StepId;
  done?: { loader: StepId; sheet: StepId; message: StepId };
  failed?: { loader: StepId; message: StepId };
}

/**
 * One slot for all ways, so a photo taken with the camera also overtakes one picked before it.
 */
const latest = memory.latestProfilePhoto;

/**
 * Built from the inside out, as each step holds those that follow it: index update, save, upload.
 * They run the other way round. `picture` is what the user chose, `photo` what the upload gives
 * back; only `photo` is stored.
 */
function storePhoto(picture: Binding, { upload, store, index, done, failed }: Way): Step[] {
  const photo = outputOf(upload).value;
  const updateIndex = updateSearchIndex(index, {
    done: [hideLoader(done?.loader), closeSheet(done?.sheet), sayInMiddle(done?.message, 'Foto actualizada')],
    failed: [
      hideLoader(failed?.loader),
      closeSheet(),
      sayInMiddle(failed?.message, 'Error al actualizar algolia'),
    ],
  });
  // The page's picture, the user block and the index change only after a successful save. If the
  // save fails, none of them is touched. `imagen` is a page value that holds the control to
  // change.
  const save = saveProfile(
    store,
    { fields: { Fotografia: photo }, member: { photoURL: photo } },
    {
      sucessProcess: [change(pageValue('imagen'), 'src', photo), fillUserBlock(), updateIndex],
      errorProcess: fail('No se pudo guardar la foto. Inténtalo de nuevo.'),
    },
  );
  // The picture is remembered before its upload starts and compared when it ends. Say A is still
  // uploading when B is chosen: the slot holds B, so A's end finds B instead of A, skips the save
  // and only hides the loader. B's end finds B and saves.
  return [
    remember(latest, picture),
    uploadPicture(upload, {
      picture,
      // The page shows the new photo only once it is the stored one.
      shownBy: null,
      then: [ifTrue([remembered(latest), '===', picture], [save], [hideLoader()])],
    }),
  ];
}

/**
 * The picker's own id also names its output, so the picture handed to `storePhoto` is the one this
 * picker brought.
 */
const pick = (id: StepId, isMediaGalery: boolean, way: Way) =>
  pickPicture(id, storePhoto(outputOf(id).value, way), isMediaGalery);

/**
 * One of the three lists runs, depending on the system. The ids must differ between them because
 * `storePhoto` finds the uploaded photo through the id of its upload step.
 */
export const pickProfilePhoto = [
  step('func_bBYu3vBiUTnwpMZspHqrKR', 'basedOnCurrentOs', undefined, {
    onAndroid: [
      // Once Android has drawn the app anew, the gallery opens no more.
      pick('func_w6kcBJVtUJWKyqtpZvqTsT', false, {
        upload: 'func_7sYUjs54pJEBbjpV841Avn',
        store: 'func_xm1eTuj7avyvFTpKaXshPt',
        index: 'func_6JoHLeogSshYnTNpMBwZVM',
        done: {
          loader: 'func_78uMJXkztviWHtTMaV9aCL',
          sheet: 'func_7qhtkhCj3rMRrc6L8NJSjx',
          message: 'func_wHAdfhDGf3MYZftRx5mhZ7',
        },
        failed: { loader: 'func_uNcPPkZz7yWcm3kszoCudG', message: 'func_67HkLAu1RvibBqmw4FsiJC' },
      }),
    ],
    onIos: [
      pick('func_cj8uvk8sXLv9qjeeGstwmm', true, {
        upload: 'func_988J9ztGGhLiaTcN8nidFp',
        store: 'func_boiuoQ1kzpRLAjvFJEPSqB',
      }),
    ],
    onWeb: [
      pick('func_7mrtBdCv8oUFph7V9ZRG6K', true, {
        upload: 'func_rmzjSvXWBgCyfxpE7BndM6',
        store: 'func_6FcN3mgmfUnAkWPNBEgrDB',
        index: 'func_7pZAKQDp1zzW69oFwQSf3g',
        done: {
          loader: 'func_o8BsJEjVeMxZzL9iyPmUhX',
          sheet: 'func_s3Kidg5pbCBXxpmiRc8h2i',
          message: 'func_fwCBSQF2SNViYSzH6Wkzin',
        },
        failed: { loader: 'func_9Gpq7XAQjWSVy4HBqHHhMb', message: 'func_jNZ5Am6XUf3jKz4Z7Edm27' },
      }),
    ],
  }),
];

const taken = outputOf('func_6CcgbwkxzTtd8CjZGCMkJB');

/**
 * One way for every system. Without `done` and `failed`, the closing steps are the same as after
 * picking but carry no ids.
 */
export const takeProfilePhoto = [
  takePicture(
    taken.id,
    storePhoto(taken.value, {
      upload: 'func_aahVk3CVy4mKfb8w2DVknL',
      store: 'func_cTTTB2pM8P6EHUErC3Gn4p',
      index: 'func_vcevtFcSErb4zaTFpaa4bb',
    }),
  ),
];
