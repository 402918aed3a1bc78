/*
 * Looks up the first template of master type 110 and son type 1, if there is one, and asks whether
 * it can show.
 */
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { MiniClientPacks } from "./protocol";

export function miniClientGift(): GiftPackTemp | undefined {
  return IndulgenceGiftCate.instance.getTempByMasAndsontype(MiniClientPacks.Gift, 1)[0];
}

export const isMiniClientGiftDue = (): boolean => PrivilegeHelp.isGPackCanShowByTemp(miniClientGift());
