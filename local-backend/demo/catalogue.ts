/** What the administrators maintain for everybody: categories, regions, prices, settings. */

const categories: Record<string, string[]> = {
  Psicología: ['Terapia individual', 'Terapia de pareja', 'Psicología infantil'],
  Nutrición: ['Nutrición clínica', 'Nutrición deportiva'],
  Fisioterapia: ['Rehabilitación', 'Masaje terapéutico'],
  Belleza: ['Corte de cabello', 'Maquillaje', 'Manicura'],
  Asesoría: ['Asesoría fiscal', 'Asesoría legal'],
};

/**
 * The position gives the key, so the first is 'region-1'. The demo requests in index.ts repeat
 * 'Ciudad de México' as text and not by key, so a new spelling here has to be made there too.
 */
const regions = ['Ciudad de México', 'Guadalajara', 'Monterrey', 'Puebla', 'Querétaro', 'Mérida'];

/** How a professional pays: for a plan of some days, or from a balance. */
export type Mode = 'Suscripcion' | 'Porcentaje';

/**
 * Without `days`, as in the 'Porcentaje' offers, both duration fields are undefined; with it they
 * hold the same number. `Modalidad_Status` joins mode and status into one value, such as
 * 'SuscripcionActivo', so it has to change whenever either of them does.
 */
const offer = (Modalidad: Mode, Nombre: string, Costo: number, days?: number) => ({
  Nombre,
  Duracion: days,
  Duracion_Dias: days,
  Costo,
  Modalidad,
  Status: 'Activo',
  Modalidad_Status: `${Modalidad}Activo`,
});

/**
 * Counts from 1 in the order of `categories`: index 0 gives 'categoria-1', Psicología. The demo
 * requests name that id together with the profession, so a category put in front of it would pull
 * the two apart.
 */
const categoryId = (index: number) => `categoria-${index + 1}`;

/**
 * Each top-level key becomes a record directly below the app's data root when `seed` writes it.
 * `now` is in milliseconds and only dates the two notices, six days and one day back, so they look
 * recent whenever the demo is seeded.
 */
export const catalogue = (now: number) => ({
  Categorias: Object.fromEntries(
    Object.entries(categories).map(([Categoria, specialities], index) => [
      categoryId(index),
      {
        Categoria,
        CategoriaID: categoryId(index),
        Especialidades: Object.fromEntries(
          specialities.map((Especialidad, at) => [`especialidad-${at + 1}`, { Especialidad }]),
        ),
      },
    ]),
  ),
  Regiones: Object.fromEntries(regions.map((Region, index) => [`region-${index + 1}`, { Region }])),
  Ladas: {
    MX: { Code: 'MX', Lada: '+52', Bandera: '🇲🇽 +52' },
    US: { Code: 'US', Lada: '+1', Bandera: '🇺🇸+1' },
    CO: { Code: 'CO', Lada: '+57', Bandera: '🇨🇴+57' },
    SV: { Code: 'SV', Lada: '+503', Bandera: '🇸🇻+503' },
    EC: { Code: 'EC', Lada: '+593', Bandera: '🇪🇨+593' },
  },
  Configuraciones: {
    0: {
      'Telefono soporte': '+525500000000',
      'Paises autocomplete': 'country:MX',
      'Moneda Codigo': 'MXN',
      'Moneda Prefijo': '$',
      'Moneda Sufijo': 'MXN',
      'Zona horaria': 'America/Mexico_City',
      Cuenta_Numero_Banco: '1234-5678-9012-3456',
      Cuenta_Nombre_Banco: 'Banco de Muestra, Tarvelio Demo',
      Cuenta_Numero_Billetera: '5500000000',
      Cuenta_Nombre_Billetera: 'Billetera de Muestra, Tarvelio Demo',
    },
  },
  Wallet_Suscripciones: {
    'oferta-1': offer('Suscripcion', 'Mensual', 199, 30),
    'oferta-2': offer('Suscripcion', 'Trimestral', 499, 90),
    'oferta-3': offer('Suscripcion', 'Anual', 1799, 365),
    'oferta-4': offer('Porcentaje', 'Básica', 200),
    'oferta-5': offer('Porcentaje', 'Media', 500),
    'oferta-6': offer('Porcentaje', 'Grande', 1000),
  },
  MensajesAProfesionistas: {
    'aviso-01': {
      Titulo: 'Bienvenida a Tarvelio',
      Mensaje: 'Revisa tus horarios para que tus clientes puedan reservar.',
      Time_mensaje: now - 6 * 24 * 60 * 60 * 1000,
    },
    'aviso-02': {
      Titulo: 'Confirma tus citas a tiempo',
      Mensaje: 'Tus clientes reciben un aviso en cuanto confirmas.',
      Time_mensaje: now - 24 * 60 * 60 * 1000,
    },
  },
});
