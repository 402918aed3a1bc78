/*
 * Gives the page's test scope Alert, both value and type.
 */
import { Alert } from "@/core/ui/Alert";

declare module "../driver/page/scope" {
  interface Scope {
    Alert: typeof Alert;
  }
}

export { Alert };
