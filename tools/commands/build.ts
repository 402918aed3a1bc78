/*
 * Has `ensureClient` provide the production client and prints where it is.
 */
import { ensureClient } from "../build/ensureClient";

export default async function build(): Promise<void> {
  console.log(`The static client is in ${await ensureClient("production")}`);
}
