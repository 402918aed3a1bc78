import { PATH } from "@/core/resources/PATH";
import { resources } from "@/engine";
import { MANIFEST_FILE, type Manifest, splitPath } from "@/engine/resources/formats";

declare module "@tests/driver/page/scope" {
  interface Scope {
    lendFiles: typeof lendFiles;
  }
}

/** For art that the sample content does not have: each wanted file or folder is served from the one lent to it. */
export async function lendFiles(loans: Record<string, string>): Promise<void> {
  const { fetch } = window;
  const manifest: Manifest = await (await fetch(PATH.res + MANIFEST_FILE)).json();
  const pairs = Object.entries(loans);
  for (const [wanted, lent] of pairs) list(manifest, wanted, lent);
  resources.useManifest(PATH.res, manifest);
  const redirect = (url: string) => pairs.reduce((path, [wanted, lent]) => path.replace(wanted, lent), url);
  window.fetch = (url, init) => fetch(redirect(String(url)), init);
}

function list({ files }: Manifest, wanted: string, lent: string): void {
  const [folder, file] = splitPath(wanted);
  const [lentFolder, lentFile] = splitPath(lent);
  const stamps = files[lentFolder] ?? {};
  files[folder] = { ...files[folder], ...(file ? { [file]: stamps[lentFile] ?? "" } : stamps) };
}
