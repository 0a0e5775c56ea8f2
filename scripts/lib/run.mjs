import { spawn } from 'node:child_process';
import { fileURLToPath } from 'node:url';

export const ROOT = fileURLToPath(new URL('../..', import.meta.url));

// Ctrl+C reaches all processes of a terminal, every other end only this one.
process.on('SIGTERM', () => process.exit(143));

/** Starts a program that doesn't outlive this one. */
export function begin(program, args, options) {
  const child = spawn(program, args, options);
  const end = () => child.kill();
  process.on('exit', end);
  child.on('close', () => process.off('exit', end));
  return child;
}

/**
 * Runs a program in the project's folder. Its output is kept and given back whole, or shown as it comes with `live`.
 * After `minutes` it is ended and counts as `stuck`.
 */
export function run(program, args, { live = false, env = {}, cwd = ROOT, minutes } = {}) {
  return new Promise((resolve, reject) => {
    const child = begin(program, args, {
      cwd,
      env: { ...process.env, ...env },
      stdio: live ? 'inherit' : ['ignore', 'pipe', 'pipe'],
    });
    let stuck = false;
    const limit = minutes && setTimeout(() => (stuck = child.kill('SIGKILL')), minutes * 60_000);
    const chunks = [];
    child.stdout?.on('data', (chunk) => chunks.push(chunk));
    child.stderr?.on('data', (chunk) => chunks.push(chunk));
    child.on('error', reject);
    child.on('close', (code) => {
      clearTimeout(limit);
      const output = Buffer.concat(chunks).toString();
      resolve({ ok: code === 0, stuck, output: stuck ? `${output}\nEnded after ${minutes} minutes.` : output });
    });
  });
}

/** Runs a tool that the project's packages bring. */
export const tool = (name, args, options) => run(`${ROOT}node_modules/.bin/${name}`, args, options);

/** The app's builder, which neither asks questions nor calls home here. */
export const expo = (args, { env, ...options } = {}) =>
  tool('expo', args, { ...options, env: { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env } });
