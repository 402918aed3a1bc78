/*
 * Adds two reward pop-up classes to the page scope, as types and as exports, so in-page callbacks
 * can take them by name.
 */
import { OfficeAccountFocusPop } from "@/platform/rewards/views/OfficeAccountFocusPop";
import { TmsFocusWelfarePop } from "@/platform/rewards/views/TmsFocusWelfarePop";

declare module "../driver/page/scope" {
  interface Scope {
    OfficeAccountFocusPop: typeof OfficeAccountFocusPop;
    TmsFocusWelfarePop: typeof TmsFocusWelfarePop;
  }
}

export { OfficeAccountFocusPop, TmsFocusWelfarePop };
