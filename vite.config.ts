import { existsSync } from "node:fs";
import { join } from "node:path";
import { defineConfig, loadEnv, type Plugin } from "vite";
import { fewChunks } from "./tools/build/fewChunks.ts";
import { isPart, PLAY_CLIENT, partOfPlay } from "./tools/build/partsOfPlay.ts";
import { trimRenderer } from "./tools/build/trimRenderer.ts";
import { paths } from "./tools/paths.ts";

/** Where the client finds the outside world, unless the environment or a `.env` file says otherwise. */
const DEFAULT_SETTINGS = {
  VITE_LOGIN_SERVICE: "/login/",
  VITE_RESOURCE_ROOT: "/resource/",
  VITE_PAYMENT_GATEWAY: "",
};

/** No such host exists, so the sandbox's payment page can pay nobody. */
const SANDBOX_SETTINGS = { VITE_PAYMENT_GATEWAY: "https://pay.sandbox.invalid/gateway" };

const GAME_PAGE = "index.html";
const PAYMENT_PAGE = "pay.html";
const GALLERY_PAGE = "gallery.html";
const GAME_ENTRY = "/src/main/entry.ts";
const SANDBOX_PLATFORM = "/sandbox/platform/install.ts";
const PATIENT_LOGIN = "/sandbox/platform/patientLogin.ts";
const DRIVER_HOOK = "/tests/driver/page/hook.ts";
const DRIVER_GAME_ENTRY = "/tests/driver/page/gameEntry.ts";

/** What every player loads, in this order. */
const CHUNKS = {
  login: /^src\/main\/entry\.ts$/,
  main: /^src\/main\/startGame\.ts$/,
  features: /^src\/.*\/feature\.ts$/,
};

/** They run while the game goes on, and a slow phone runs so much within a frame or two. */
const PHONE_PIECES = { chunk: "features", length: 150_000 };

/** Few, but the browser forgets a compiled script of more than 3 MB when its page is left. */
const JOURNEY_PIECES = { chunk: "features", length: 500_000 };

/** What nearly every journey loads. */
const JOURNEY_CHUNKS = {
  first: /^(tests\/driver\/page\/(hook|gameEntry)|sandbox\/platform\/install)\.ts$/,
  ...CHUNKS,
  scopes: /\.scope\.ts$/,
};

/** A page has them by the time it imports anything on demand, or is about to. */
const ALWAYS_THERE = /\/(index|install|init|lib|rolldown-runtime|login|main|features\d+)-[^/]+\.js$/;
/** What brings them. */
const GAME_START = /\/startGame-[^/]+\.js$/;

/** Lists of what each screen imports would otherwise make up a good part of the code that names the screens. */
const listForPreload = (file: string, imports: string[], { hostType }: { hostType: "html" | "js" }) =>
  hostType === "html" || GAME_START.test(file) ? imports : imports.filter((it) => !ALWAYS_THERE.test(it));

const inProject = (file: string) => existsSync(join(paths.root, file));

/** Puts scripts ahead of each page's own. */
function prelude(scripts: string[], gameEntry = GAME_ENTRY): Plugin {
  const tags = scripts.filter(inProject).map((src) => ({ tag: "script", attrs: { type: "module", src } }));
  return {
    name: "prelude",
    transformIndexHtml: { order: "pre", handler: (html) => ({ html: html.replace(GAME_ENTRY, gameEntry), tags }) },
  };
}

/** Lets the journey driver wait for code that is loading, as it does for any other download. */
const trackImports: Plugin = {
  name: "track-imports",
  renderChunk: (code) =>
    code.replace(/\bimport\(("[^"]+")\)/g, "(globalThis.importOnce ?? ((_, load) => load()))($1, () => $&)"),
};

/**
 * - production: what an operator ships
 * - sandbox and development: with the sandbox's platform SDK
 * - playFirst, playFight and playRest: the same in three parts, for `npm start`
 * - journeys: also with the gallery and the journey driver's hook
 */
export default defineConfig(({ mode }) => {
  const isProduction = mode === "production";
  const isJourneys = mode === "journeys";
  const part = isPart(mode) ? mode : undefined;
  const settings = { ...DEFAULT_SETTINGS, ...(isProduction ? loadEnv(mode, paths.root) : SANDBOX_SETTINGS) };
  const pages = [
    ...(!part || part === "playFirst" ? [GAME_PAGE] : []),
    ...(!part || part === "playRest" ? [PAYMENT_PAGE] : []),
    ...(isJourneys ? [GALLERY_PAGE] : []),
  ];

  return {
    root: paths.root,
    base: "./",
    publicDir: false,
    cacheDir: join(paths.build, "vite"),
    resolve: { tsconfigPaths: true },
    define: Object.fromEntries(
      Object.entries(settings).map(([name, value]) => [`import.meta.env.${name}`, JSON.stringify(value)]),
    ),
    plugins: [
      trimRenderer,
      isJourneys
        ? [
            prelude([DRIVER_HOOK, SANDBOX_PLATFORM], DRIVER_GAME_ENTRY),
            trackImports,
            fewChunks(JOURNEY_CHUNKS, { areScreensApart: true, inPieces: JOURNEY_PIECES }),
          ]
        : !isProduction && prelude(part ? [SANDBOX_PLATFORM, PATIENT_LOGIN] : [SANDBOX_PLATFORM]),
      part && partOfPlay(part),
      !isJourneys && (!part || part === "playRest") && fewChunks(CHUNKS, { inPieces: PHONE_PIECES }),
    ],
    server: { watch: { ignored: [`${paths.build}/**`, `${paths.shots}/**`] } },
    build: {
      outDir: isProduction ? paths.dist : part ? PLAY_CLIENT : paths.client(mode),
      emptyOutDir: !part || part === "playFirst",
      target: "es2022",
      // Readable stacks and class names in the report of a failed journey.
      minify: !isJourneys,
      modulePreload: !isJourneys && { polyfill: false, resolveDependencies: listForPreload },
      // `npm run bench` watches the size that matters.
      chunkSizeWarningLimit: Number.POSITIVE_INFINITY,
      reportCompressedSize: false,
      rolldownOptions: {
        input: pages.filter(inProject).map((page) => join(paths.root, page)),
        output: isJourneys ? { comments: false } : {},
      },
    },
  };
});
