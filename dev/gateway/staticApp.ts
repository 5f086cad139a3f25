/*
 * Serves the exported browser build: the index page for the app's own routes, and files from the
 * build folder for paths with an ending. A file gets its type from its ending, and the type
 * decides whether it is compressed. Scripts have the gateway address swapped before compression,
 * so the cached result already holds this world's address. That works because each world has a
 * cache of its own. Failures while reading become replies, not errors.
 */
import { readFile, stat } from 'node:fs/promises';
import path from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { hostsOn } from './hosts.ts';
import type { Hosts } from './hosts.ts';
import { html, json, notFound } from './http.ts';
import type { GatewayRequest, Reply } from './http.ts';
import { withPhoneFrame } from './phoneFrame.ts';

/**
 * The type found here also steers compression and the address swap, so a new entry can change more
 * than a header. Endings that are not listed go out as a plain byte stream, uncompressed.
 */
const TYPES = new Map([
  ['.css', 'text/css; charset=utf-8'],
  ['.gif', 'image/gif'],
  ['.html', 'text/html; charset=utf-8'],
  ['.ico', 'image/x-icon'],
  ['.jpg', 'image/jpeg'],
  ['.js', 'text/javascript; charset=utf-8'],
  ['.json', 'application/json; charset=utf-8'],
  ['.map', 'application/json; charset=utf-8'],
  ['.mp4', 'video/mp4'],
  ['.otf', 'font/otf'],
  ['.png', 'image/png'],
  ['.svg', 'image/svg+xml'],
  ['.ttf', 'font/ttf'],
  ['.txt', 'text/plain; charset=utf-8'],
  ['.webp', 'image/webp'],
  ['.woff', 'font/woff'],
  ['.woff2', 'font/woff2'],
]);

/**
 * The address as it stands in the built scripts. It has to match the one the build was made with,
 * or the swap finds nothing to replace.
 */
const BUILT_GATEWAY = hostsOn(8080).gateway;

/**
 * Text, JSON, SVG and the raw font formats. The other images, video and WOFF fonts are already
 * compressed and would gain little.
 */
const COMPRESSIBLE = /^text\/|json|svg|font\/[ot]tf/;

/** The build puts a digest of the content into the names of its assets. */
const DIGEST_IN_NAME = /[.-][0-9a-f]{32}\./;

/** Compressed files by path, encoding and change time: a new build is compressed anew. */
type CompressedFiles = Map<string, Promise<Buffer>>;

type AppWorld = { hosts: Hosts; folders: { app: string }; compressedFiles: CompressedFiles };

export function createCompressedFiles(): CompressedFiles {
  return new Map();
}

function compress(encoding: 'br' | 'gzip', body: Buffer): Promise<Buffer> {
  if (encoding === 'gzip') return promisify(gzip)(body);
  // The highest quality takes seconds for the main bundle and saves little on one machine.
  const params = { [constants.BROTLI_PARAM_QUALITY]: 5 };
  return promisify(brotliCompress)(body, { params });
}

function chosenEncoding({ headers }: GatewayRequest): 'br' | 'gzip' | undefined {
  const accepted = String(headers['accept-encoding'] ?? '');
  // Brotli wins when both are offered: "gzip, br" gives br.
  if (/\bbr\b/.test(accepted)) return 'br';
  return /\bgzip\b/.test(accepted) ? 'gzip' : undefined;
}

/** One build serves every port: the gateway address it was built with becomes this world's. */
async function readAsset(world: AppWorld, file: string, type: string): Promise<Buffer> {
  const body = await readFile(file);
  // Other types keep their exact bytes; turning a picture into text and back would damage it.
  if (!type.startsWith('text/javascript') || world.hosts.gateway === BUILT_GATEWAY) return body;
  return Buffer.from(body.toString('utf8').replaceAll(BUILT_GATEWAY, world.hosts.gateway));
}

async function answerFile(world: AppWorld, request: GatewayRequest, file: string): Promise<Reply> {
  const type = TYPES.get(path.extname(file).toLowerCase()) ?? 'application/octet-stream';
  // Throws for a missing file, which answerApp turns into a 404.
  const changedAt = (await stat(file)).mtimeMs;
  const headers: Record<string, string> = {
    'content-type': type,
    'cache-control': DIGEST_IN_NAME.test(path.basename(file))
      ? 'public, max-age=31536000, immutable'
      : 'no-cache',
  };
  if (!COMPRESSIBLE.test(type))
    return { status: 200, headers, body: await readAsset(world, file, type) };

  // Set also when the reply goes out uncompressed: a cache in between must not hand a compressed
  // copy to a client that cannot read it, or the other way round.
  headers.vary = 'Accept-Encoding';
  const encoding = chosenEncoding(request);
  if (!encoding) return { status: 200, headers, body: await readAsset(world, file, type) };
  headers['content-encoding'] = encoding;
  const key = `${encoding} ${changedAt} ${file}`;
  const compressed =
    world.compressedFiles.get(key) ??
    readAsset(world, file, type).then((body) => compress(encoding, body));
  // The promise is stored, not its result, and nothing is awaited between looking it up and
  // storing it. Two requests for the same new file thus share one compression.
  world.compressedFiles.set(key, compressed);
  return { status: 200, headers, body: await compressed };
}

async function answerIndex(world: AppWorld): Promise<Reply> {
  // The page is read anew for each request, so a finished build shows up without a restart.
  try {
    const page = await readFile(path.join(world.folders.app, 'index.html'), 'utf8');
    return html(200, withPhoneFrame(page));
  } catch {
    return html(
      503,
      '<!doctype html><title>No build yet</title><p>The browser build is missing. ' +
        'Run <code>npm start</code>, then load this page again.</p>',
    );
  }
}

/** The exported browser build. Addresses without a file ending are the app's own routes. */
export async function answerApp(world: AppWorld, request: GatewayRequest): Promise<Reply> {
  if (request.method !== 'GET' && request.method !== 'HEAD') {
    return json(405, { error: 'method_not_allowed' });
  }
  // /games/12 has no ending and gets the index page, where the app's own router takes over;
  // /main.js is looked up as a file.
  if (path.extname(request.path) === '' || request.path === '/index.html')
    return answerIndex(world);
  const file = path.join(world.folders.app, request.path);
  // Joining resolves ".." segments, so the result is compared with the folder. The separator
  // matters: with the folder /srv/app, the path /srv/app-old/x.js would otherwise pass as well. A
  // null character is turned away before it reaches the file system.
  if (!file.startsWith(world.folders.app + path.sep) || file.includes('\0')) return notFound();
  try {
    // The await is needed: without it a failed read would leave this function as a rejection and
    // skip the catch.
    return await answerFile(world, request, file);
  } catch {
    return notFound();
  }
}
