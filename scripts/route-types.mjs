// Writes the types by which a link to a screen that doesn't exist is a type error. The development
// server writes the same files, but a fresh clone has never run it.
import './lib/node-version.mjs';
import { mkdirSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { ROOT } from './lib/run.mjs';

process.env.EXPO_ROUTER_APP_ROOT = `${ROOT}src/screens`;

const fromProject = createRequire(`${ROOT}package.json`);
const fromExpo = createRequire(fromProject.resolve('expo/package.json'));
const fromCli = createRequire(fromExpo.resolve('@expo/cli/package.json'));
const fromRouterServer = createRequire(fromCli.resolve('@expo/router-server/package.json'));
const { getTypedRoutesDeclarationFile } = fromCli('@expo/router-server/build/typed-routes/generate');
const { EXPO_ROUTER_CTX_IGNORE } = fromRouterServer('expo-router/_ctx-shared');
const { requireContext } = fromRouterServer('expo-router/internal/testing');

const screens = requireContext(process.env.EXPO_ROUTER_APP_ROOT, true, EXPO_ROUTER_CTX_IGNORE);
// The screen for unknown addresses would make every address a known one.
const named = screens.keys().filter((file) => !file.includes('[...'));
screens.keys = () => named;
const types = getTypedRoutesDeclarationFile(screens, {});
if (!types) throw new Error('No routes were found under src/screens.');

mkdirSync(`${ROOT}.expo/types`, { recursive: true });
writeFileSync(`${ROOT}.expo/types/router.d.ts`, types);
writeFileSync(`${ROOT}expo-env.d.ts`, '/// <reference types="expo/types" />\n');
