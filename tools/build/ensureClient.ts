import { readdirSync } from "node:fs";
import { paths } from "../paths";
import { withProgress } from "../progress";
import { run } from "../run";
import { whenStale } from "./whenStale";

/** See `vite.config.ts`. */
export type ClientMode = "production" | "sandbox" | "journeys";

const ROOT_INPUTS = /\.html$|^\.env|^(vite\.config\.ts|tsconfig\.json|package-lock\.json)$/;
const FOLDERS: Record<ClientMode, string[]> = {
  production: ["src"],
  sandbox: ["src", "sandbox/platform"],
  journeys: ["src", "sandbox/platform", "tests", "tools/gallery", "tools/build/fewChunks.ts"],
};

/** Brings the built client up to date and gives its folder. */
export async function ensureClient(mode: ClientMode): Promise<string> {
  const output = mode === "production" ? paths.dist : paths.client(mode);
  const rootInputs = readdirSync(paths.root).filter((name) => ROOT_INPUTS.test(name));
  const inputs = [...FOLDERS[mode], ...rootInputs, "tools/build/trimRenderer.ts"];
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith("VITE_"));
  await whenStale({ name: `client-${mode}`, inputs, settings, output }, () =>
    withProgress(`Building the client (${mode})`, () =>
      run("vite", ["build", "--mode", mode, "--logLevel", "warn"], { NODE_ENV: "production" }),
    ),
  );
  return output;
}
