/*
 * Adds NoviceNodeBase to the page's Scope type and exports it.
 */
import { NoviceNodeBase } from "@/core/guide/NoviceNodeBase";

declare module "../driver/page/scope" {
  interface Scope {
    NoviceNodeBase: typeof NoviceNodeBase;
  }
}

export { NoviceNodeBase };
