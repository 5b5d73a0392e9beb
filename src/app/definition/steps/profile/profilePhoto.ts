import {
  type Binding,
  outputOf,
  recordOf,
  type Step,
  type StepId,
  step,
  text,
  userId,
} from '../../vocabulary';
import { fillUserBlock } from '../account/userBlock';
import { closeSheet, fail, hideLoader, sayInMiddle } from '../shared/common';
import { save } from '../shared/database';
import { pickPicture, takePicture, uploadPicture } from '../shared/photo';
import { updateSearchIndex } from '../shared/searchIndex';

/**
 * A new profile photo: picked or taken, then stored wherever the app and its
 * clients read it. Each way to a picture has steps of its own.
 */

const notStored = fail('No se pudo guardar la foto. Inténtalo de nuevo.');

/** The ids of the steps of one way, in the order in which they run. */
interface Way {
  upload: StepId;
  request: StepId;
  approved: StepId;
  member: StepId;
  index?: StepId;
  done?: { loader: StepId; sheet: StepId; message: StepId };
  failed?: { loader: StepId; message: StepId };
}

function storePhoto(picture: Binding, { upload, request, approved, member, index, done, failed }: Way): Step {
  const photo = outputOf(upload).value;
  const store = (id: StepId, collection: string, then: Step[]) =>
    save(id, [collection, userId], recordOf({ Fotografia: photo }), {
      sucessProcess: then,
      errorProcess: notStored,
    });
  const updateIndex = updateSearchIndex(index, {
    done: [
      hideLoader(done?.loader),
      closeSheet(done?.sheet),
      fillUserBlock(),
      sayInMiddle(done?.message, 'Foto actualizada'),
    ],
    failed: [hideLoader(failed?.loader), sayInMiddle(failed?.message, 'Error al actualizar algolia')],
  });
  const keepInMember = step(
    member,
    'updateAuthInfo',
    { key: text('photoURL'), value: photo },
    { then: [updateIndex], error: notStored, notLoggedIn: notStored },
  );
  return uploadPicture(upload, {
    picture,
    then: [store(request, 'Solicitudes', [store(approved, 'Solicitudes aprobadas', [keepInMember])])],
  });
}

const pick = (id: StepId, way: Way) => pickPicture(id, [storePhoto(outputOf(id).value, way)]);

export const pickProfilePhoto = [
  step('func_bBYu3vBiUTnwpMZspHqrKR', 'basedOnCurrentOs', undefined, {
    onAndroid: [
      pick('func_w6kcBJVtUJWKyqtpZvqTsT', {
        upload: 'func_7sYUjs54pJEBbjpV841Avn',
        request: 'func_xm1eTuj7avyvFTpKaXshPt',
        approved: 'func_2jXXvw7tLSY5HLEX4aPkRr',
        member: 'func_htfbiLfpomG1h3ufqftWWn',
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
      pick('func_cj8uvk8sXLv9qjeeGstwmm', {
        upload: 'func_988J9ztGGhLiaTcN8nidFp',
        request: 'func_boiuoQ1kzpRLAjvFJEPSqB',
        approved: 'func_5yQA16kAAAF8csu59WtitS',
        member: 'func_tgttrBhJnJkmgpuV9Hc3un',
      }),
    ],
    onWeb: [
      pick('func_7mrtBdCv8oUFph7V9ZRG6K', {
        upload: 'func_rmzjSvXWBgCyfxpE7BndM6',
        request: 'func_6FcN3mgmfUnAkWPNBEgrDB',
        approved: 'func_3KGopQfxr2Dvga2HECrD3d',
        member: 'func_xcPrswRgzbvhvENLGsUQxe',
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

export const takeProfilePhoto = [
  takePicture(taken.id, [
    storePhoto(taken.value, {
      upload: 'func_aahVk3CVy4mKfb8w2DVknL',
      request: 'func_cTTTB2pM8P6EHUErC3Gn4p',
      approved: 'func_dPPS9SYsXvPuzxC4XhWmhp',
      member: 'func_iEE5zAxjnBevQx3HaN4QjF',
      index: 'func_vcevtFcSErb4zaTFpaa4bb',
    }),
  ]),
];
