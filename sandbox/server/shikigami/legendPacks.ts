/*
 * Checks at login and after a chapter change whether the legends' packs may go on sale, and
 * remembers a yes in the records.
 */
import { defineServerFeature, type Player, when } from "@sandbox/server/runtime";
import { conditionsOfPack } from "@/core/conditions/rules";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { LEGEND_LINE, ShikigamiPush } from "@/shikigami/model/protocol";
import { PackType } from "@/shop/packs/rules";
import { conditionTest } from "../core/conditions";
import { chapterChanged } from "../core/player/profile";
import { shikigami } from "./shikigami";

/** Puts the legends' packs on sale for a player who has come far enough. */
function openSale(player: Player): void {
  const records = shikigami.of(player);
  // Nothing here takes the flag back, so the push below goes out once.
  if (records.isActPushPack) return;
  const reached = conditionTest(player);
  const packs = IndulgenceGiftCate.instance.getTempByMasAndsontype(PackType.Push, LEGEND_LINE);
  // One pack whose conditions are all met is enough; a pack without conditions would count too,
  // since every is true for an empty list.
  if (!packs.some((pack) => conditionsOfPack(pack).every(({ type, value }) => reached(type, value)))) return;
  records.isActPushPack = true;
  player.push(ShikigamiPush.records, { isActPushPack: true });
}

export default defineServerFeature({
  onLogin: openSale,
  listeners: [when(chapterChanged, openSale)],
});
