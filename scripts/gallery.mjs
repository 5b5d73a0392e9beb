import { gallery, startBuiltApp } from './serveApp.mjs';
import { appPort, installMissing } from './tools.mjs';

/** `npm run gallery`: a control of every tag, to look at and to try. */

installMissing();
await startBuiltApp(gallery);
console.log(`\n  The gallery: http://localhost:${appPort}\n`);
