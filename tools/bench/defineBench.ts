import { fileURLToPath } from "node:url";
import { withScriptPage } from "../browser/withScriptPage";

export interface Figure {
  name: string;
  value: number;
  unit: string;
  /** The highest value that passes. A figure without one is only printed. */
  limit?: number;
}

export type Bench = () => Promise<Figure[]>;

/** The default export of a `bench/*.bench.ts`. It runs in Node. */
export function defineBench(measure: Bench): Bench {
  return measure;
}

/** Builds a page script as for production, runs its default export in Chromium and gives what that returns. */
export function measureInPage<Measure extends () => unknown>(script: URL): Promise<Awaited<ReturnType<Measure>>> {
  return withScriptPage(fileURLToPath(script), async (_page, result) => result) as Promise<
    Awaited<ReturnType<Measure>>
  >;
}
