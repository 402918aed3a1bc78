import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { chargeFor } from "./rules";

/** The charge that packs ask for, and what of it is paid. A VIP by tickets may have paid nothing, and isn't told so. */
export function chargeText(key: string, packs: readonly GiftPackTemp[]): string {
  const { charge } = App.playerVo;
  return Language.getString(key, chargeFor(packs)) + (charge > 0 ? Language.getString("first_paid", charge) : "");
}
