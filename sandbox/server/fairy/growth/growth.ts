/*
 * Holds in one player record what is raised on six pages of the fairies and turns it into client
 * pushes, card stars and attributes. Other modules change the record from `growth.of(player)` in
 * place and then call `announce`, which sends the changed part and recounts power. At login the
 * six parts go out without that recount. A number absent from a level table counts as 0.
 */
import { inOneRecord } from "@sandbox/server/advance/shared/inOneRecord";
import { defineServerFeature, type Player, playerRecord } from "@sandbox/server/runtime";
import { FairyGrowthPush } from "@/fairy/finding/growth/protocol";
import { bodyAttrs, dragonAttrs } from "@/fairy/finding/growth/rules/fedTracks";
import { bigCosmAttrs, rayAttrs, ruleAttrs, smallCosmAttrs, wareAttrs } from "@/fairy/finding/growth/rules/levels";
import { FairyTrack } from "@/fairy/finding/protocol";
import { giveConfigured } from "../../core/goods/inventory";
import { refreshPower } from "../../core/player/power";

type Levels = Record<number, number>;
const levels = (): Levels => ({});

/** All that the player raises on the pages of the fairies, by son type. */
export const growth = playerRecord("fairyGrowth", () => ({
  dragons: { grades: levels(), exps: levels(), skills: levels() },
  tenBodies: { grades: levels(), exps: levels(), skills: levels() },
  fiveRays: { grades: levels() },
  godRules: { grades: levels() },
  godWares: { grades: levels(), steps: levels() },
  microCosms: { grades: levels(), steps: levels(), big: 0, time: 0 },
}));

/**
 * These names are keys of the `growth` record and of `FairyGrowthPush` alike, since `pushKind`
 * looks up both with the same word. A new kind needs an entry in both.
 */
const KINDS = ["dragons", "tenBodies", "fiveRays", "godRules", "godWares", "microCosms"] as const;
export type GrowthKind = (typeof KINDS)[number];

/**
 * Sends the whole part, not just the entry that changed, so the client can replace what it holds.
 */
const pushKind = (player: Player, kind: GrowthKind) => player.push(FairyGrowthPush[kind], growth.of(player)[kind]);

/** Tells the client that something has grown, and counts it into the player's power. */
export function announce(player: Player, kind: GrowthKind): void {
  // The record must already hold the new value here, because the push reads it afresh.
  pushKind(player, kind);
  refreshPower(player);
}

/** What the veteran may feed and forge with. */
const VETERAN_GOODS = ["VETERAN_DRAGON_GOODS", "VETERAN_BODY_GOODS", "VETERAN_WARE_GOODS", "VETERAN_COSM_GOODS"];

export default defineServerFeature({
  cardStars: {
    [FairyTrack.Dragons]: (player, dragon) => growth.of(player).dragons.grades[dragon] ?? 0,
    [FairyTrack.TenBodies]: (player, body) => growth.of(player).tenBodies.grades[body] ?? 0,
    [FairyTrack.GodWares]: (player, ware) => growth.of(player).godWares.grades[ware] ?? 0,
    [FairyTrack.GodWareSteps]: (player, ware) => growth.of(player).godWares.steps[ware] ?? 0,
    [FairyTrack.MicroCosms]: (player, cosm) => growth.of(player).microCosms.grades[cosm] ?? 0,
    [FairyTrack.MicroCosmSteps]: (player, cosm) => growth.of(player).microCosms.steps[cosm] ?? 0,
    // The big cosm is one number rather than a table, so no card number is needed and nothing has
    // to default to 0.
    [FairyTrack.BigMicroCosm]: (player) => growth.of(player).microCosms.big,
  },
  seedVeteran: (player) => VETERAN_GOODS.forEach((name) => void giveConfigured(player, name)),
  onLogin: (player) => KINDS.forEach((kind) => void pushKind(player, kind)),
  attributes(player) {
    const { dragons, tenBodies, fiveRays, godRules, godWares, microCosms } = growth.of(player);
    // The first six helpers give lists and are spread, while `bigCosmAttrs` gives a single record
    // and goes in as it stands.
    const records = [
      ...dragonAttrs(dragons),
      ...bodyAttrs(tenBodies),
      ...rayAttrs(fiveRays),
      ...ruleAttrs(godRules),
      ...wareAttrs(godWares),
      ...smallCosmAttrs(microCosms),
      bigCosmAttrs(microCosms),
    ];
    return [inOneRecord(records)];
  },
});
