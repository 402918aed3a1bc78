import { UPCAP_JUMP } from "@/advance/upcap/protocol";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";

/** Floors that ask for less are entered without a warning. */
export const WARNS_FROM = 200_000;

/** Whoever has less power than the floor asks for is asked first, and shown the way to more. */
export function warnOfPower(needed: number, enter: () => void): void {
  if (needed < WARNS_FROM || App.player.totalCap >= needed) {
    enter();
    return;
  }
  const yesLabel = Language.getString("challenge56");
  Alert.showJump(Language.getString("upcap2"), { jumpid: UPCAP_JUMP, yesLabel, confirm: enter });
}
