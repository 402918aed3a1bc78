/*
 * Keeps the player's level, VIP grade and chapter, and gives the attributes that come from level
 * and training. Changes go through `updateProfile`; a new level raises `levelChanged`, which makes
 * the power be summed again from `attributes` before the commit. The game master commands and the
 * veteran's seeding share the same setters.
 */
import {
  arg,
  defineServerFeature,
  found,
  gmCommand,
  Order,
  on,
  type Player,
  playerRecord,
  when,
} from "@sandbox/server/runtime";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { scaleAttrs } from "@/core/attributes/attributeMath";
import { CommonRequest } from "@/core/common/protocol";
import { PlayerPush } from "@/core/player/protocol";
import { experienceForLevel, levelRow } from "@/core/player/rules";
import { refreshPower } from "./player/power";
import { daysPlayed, levelChanged, profileOf, sendProfile, updateProfile } from "./player/profile";

/** `training` stands for the growth of a long-time player, in multiples of what his level gives. */
export const VETERAN_STANDING = { level: 180, chapter: 91, vip: 6, training: 28 };

const training = playerRecord("training", () => ({ multiple: 0 }));

const levelAttrs = (level: number) => AttributeUtil.getAttrByTemp(levelRow(level), level);

/**
 * The level is never written directly, since `updateProfile` derives it from the experience; so
 * this stores the experience that the level needs.
 */
function setLevel(player: Player, level: number): void {
  updateProfile(player, { gp: found(experienceForLevel(level), "no such level") });
}

/**
 * Both fields move together: `vipChanged` looks at `svip` alone, so setting just `vip` would raise
 * no event.
 */
function setVip(player: Player, level: number): void {
  updateProfile(player, { vip: level, svip: level });
}

export default defineServerFeature({
  order: Order.Early,

  onCreate: refreshPower,
  seedVeteran(player) {
    training.of(player).multiple = VETERAN_STANDING.training;
    setLevel(player, VETERAN_STANDING.level);
    setVip(player, VETERAN_STANDING.vip);
    updateProfile(player, { chapter: VETERAN_STANDING.chapter, newbie: 1 });
  },
  onLogin(player) {
    sendProfile(player);
    refreshPower(player);
  },
  // The day count is worked out from the account and not stored, so it is pushed directly.
  onNewDay: (player) => player.push(PlayerPush.info, { days: daysPlayed(player) }),

  attributes(player) {
    // Training is measured in level 180 attributes, whatever the player's present level: a veteran
    // gets 28 times those, others 0 times.
    const trained = scaleAttrs(levelAttrs(VETERAN_STANDING.level) ?? {}, training.of(player).multiple);
    return [levelAttrs(profileOf(player).grade), trained];
  },
  listeners: [when(levelChanged, refreshPower)],

  requests: [
    on(CommonRequest.newbieProgress, [arg.count], (player, newbie) => updateProfile(player, { newbie })),
    // An operator would keep this for statistics; the sandbox has no use for it.
    on(CommonRequest.deviceInfo, [arg.natural], () => {}),
  ],

  gm: {
    level: gmCommand("设置等级 <等级>", [arg.count], setLevel),
    unlock: gmCommand("开启全部功能", [], (player) => updateProfile(player, { chapter: VETERAN_STANDING.chapter })),
    chapter: gmCommand("设置关卡 <关卡>", [arg.count], (player, chapter) => updateProfile(player, { chapter })),
    vip: gmCommand("设置VIP <等级>", [arg.natural], setVip),
  },
});
