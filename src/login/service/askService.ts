import * as v from "valibot";
import { ticker } from "@/engine";

/** A browser would wait for minutes. */
export const GIVE_UP_MS = 15_000;

export const FORM_HEADERS = { "Content-Type": "application/x-www-form-urlencoded" };

/** The service answered, but not with what was asked for. */
export class BadAnswer extends Error {}

/** Sends a GET request to the login service. It rejects when the service is down, too slow or talks rubbish. */
export async function askService<Shape extends v.GenericSchema>(
  url: string,
  shape: Shape,
  headers?: Record<string, string>,
): Promise<v.InferOutput<Shape>> {
  const text = await download(url, headers);
  try {
    return v.parse(shape, JSON.parse(text));
  } catch {
    // The cause is dropped, since it would quote an answer that may hold keys.
    throw new BadAnswer("The login service's answer cannot be read");
  }
}

async function download(url: string, headers?: Record<string, string>): Promise<string> {
  const patience = new AbortController();
  const cancel = ticker.after(GIVE_UP_MS, () => patience.abort());
  try {
    const response = await fetch(url, { headers, signal: patience.signal });
    if (!response.ok) throw new Error(`The login service answered with status ${response.status}`);
    return await response.text();
  } finally {
    cancel();
  }
}
