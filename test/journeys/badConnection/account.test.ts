import { expect } from 'vitest';
import { type PageName, pages } from '../../../src/app/definition/names';
import { startWork, type TestApp } from '../../driver';
import { accountOf, askForDeletion, openDeletion, withdrawDeletion } from '../ways/deletion';
import { changePhoto, changeRegion, openProfile, pickAddress } from '../ways/profile';
import { addressOfHavre, fillIn, havre, openForm } from '../ways/registration';
import { type Scene, underBadConnections } from './conditions';

type Row = Record<string, unknown>;

interface Parts extends Omit<Scene, 'expectDone' | 'expectAfterRestart' | 'openAnother'> {
  endsOn: PageName;
  /** Throws until what follows the write is done: in the same session, or at the next start. */
  expectFollowUps(app: TestApp): Promise<void>;
}

function sceneOf({ endsOn, expectFollowUps, ...scene }: Parts): Scene {
  const { app } = scene;
  return {
    ...scene,
    expectDone: () => {
      expect(app.openPages().at(-1)).toBe(endsOn);
      return expectFollowUps(app);
    },
    expectAfterRestart: expectFollowUps,
    openAnother: async () => {
      app.processor.root.routing.push({ pageId: pages.addressSearch });
      await app.until(() => expect(app.texts()).toContain('Buscar en el mapa'));
    },
  };
}

const expectNothingOwed = async (app: TestApp, uid: string) =>
  expect(Object.keys((await app.member(uid)).customData).join()).not.toContain('Falta');

async function register() {
  const uid = 'demo-nuevo';
  const app = await openForm();
  await fillIn(app);
  return sceneOf({
    app,
    act: () => app.press('Enviar solicitud'),
    read: async () => {
      const { name, phone, photoURL } = await app.member(uid);
      return { status: await app.database.read(`Solicitudes/${uid}/Status`), name, phone, photoURL };
    },
    stored: { status: 'pendiente', name: 'Nadia', phone: '+525512345678', photoURL: newPhoto },
    pushes: [{ title: 'Nuevo registro' }],
    failure: 'No se pudo enviar la solicitud',
    endsOn: 'underReview',
    leadsOn: true,
    expectFollowUps: async (app) => {
      expect(await app.messages()).not.toEqual([]);
      await expectNothingOwed(app, uid);
    },
  });
}

const newPhoto = expect.stringContaining('dataApplications');

interface ProfileChange {
  goTo?(app: TestApp): Promise<void>;
  act(app: TestApp): unknown;
  fields: Row;
  inMember?: (member: Row & { customData: Row }) => unknown;
  failure: string;
  toast: string;
}

const changeProfile =
  ({ goTo, act, fields, inMember, failure, toast }: ProfileChange) =>
  async () => {
    const uid = 'demo-activo';
    const app = await openProfile();
    await goTo?.(app);
    const changed = expect.objectContaining(fields);
    return sceneOf({
      app,
      act: () => act(app),
      read: async () => [
        await app.database.read(`Solicitudes/${uid}`),
        await app.database.read(`Solicitudes aprobadas/${uid}`),
        inMember?.(await app.member(uid)),
      ],
      stored: [changed, changed, inMember && Object.values(fields)[0]],
      pushes: [],
      failure,
      toasts: [toast],
      endsOn: 'profile',
      expectFollowUps: async (app) => {
        expect((await app.searchIndex())[uid]).toEqual(changed);
        await expectNothingOwed(app, uid);
      },
    });
  };

const withStatus = (status: string, deletion: unknown) => ({
  request: status,
  approved: status,
  member: status,
  deletion,
});

async function leave() {
  const uid = 'demo-activo';
  const app = await startWork();
  return sceneOf({
    app,
    act: () => askForDeletion(app),
    read: () => accountOf(app, uid),
    stored: withStatus('eliminar', expect.objectContaining({ user_id: uid })),
    pushes: [],
    failure: 'No se pudo guardar la solicitud',
    toasts: ['Solicitud de eliminación enviada'],
    endsOn: 'accountDeletion',
    leadsOn: true,
    expectFollowUps: async (app) => {
      expect(await app.searchIndex()).not.toHaveProperty(uid);
      await expectNothingOwed(app, uid);
    },
  });
}

async function comeBack() {
  const uid = 'demo-eliminar';
  const app = await openDeletion();
  return sceneOf({
    app,
    act: () => withdrawDeletion(app),
    read: () => accountOf(app, uid),
    stored: withStatus('activo', null),
    pushes: [{ title: 'Se cancelo una solicitud' }],
    failure: 'No se pudo cancelar la solicitud',
    endsOn: 'firstHours',
    leadsOn: true,
    expectFollowUps: async (app) => {
      expect(await app.searchIndex()).toHaveProperty(uid);
      expect(await app.messages()).not.toEqual([]);
      await expectNothingOwed(app, uid);
    },
  });
}

underBadConnections([
  { name: 'Enviar solicitud', writes: 3, prepare: register },
  {
    name: 'a new region',
    writes: 2,
    prepare: changeProfile({
      act: changeRegion,
      fields: { Region: 'Puebla' },
      inMember: ({ customData }) => customData.region,
      failure: 'No se pudo actualizar la región',
      toast: 'Región actualizada',
    }),
  },
  {
    name: 'a new photo',
    writes: 2,
    prepare: changeProfile({
      act: changePhoto,
      fields: { Fotografia: newPhoto },
      inMember: ({ photoURL }) => photoURL,
      failure: 'No se pudo subir la imagen',
      toast: 'Foto actualizada',
    }),
  },
  {
    name: 'a new address',
    writes: 2,
    prepare: changeProfile({
      goTo: pickAddress,
      act: (app) => app.press('Guardar ubicación'),
      fields: { Direccion: addressOfHavre, ...havre },
      failure: 'No se pudo guardar la dirección',
      toast: 'Dirección actualizada',
    }),
  },
  { name: 'Eliminar cuenta', writes: 2, prepare: leave },
  { name: 'Cancelar solicitud', writes: 5, prepare: comeBack },
]);
