import { arg, defineServerFeature, found, gmCommand, Order, on, type Player, when } from "@sandbox/server/runtime";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { CommonRequest } from "@/core/common/protocol";
import { PlayerPush } from "@/core/player/protocol";
import { experienceForLevel, levelRow } from "@/core/player/rules";
import { refreshPower } from "./player/power";
import { daysPlayed, levelChanged, profileOf, sendProfile, updateProfile } from "./player/profile";

const VETERAN = { level: 120, chapter: 300, vip: 6 };

function setLevel(player: Player, level: number): void {
  updateProfile(player, { gp: found(experienceForLevel(level), "no such level") });
}

function setVip(player: Player, level: number): void {
  updateProfile(player, { vip: level, svip: level });
}

export default defineServerFeature({
  order: Order.Early,

  onCreate: refreshPower,
  seedVeteran(player) {
    setLevel(player, VETERAN.level);
    setVip(player, VETERAN.vip);
    updateProfile(player, { chapter: VETERAN.chapter, newbie: 1 });
  },
  onLogin(player) {
    sendProfile(player);
    refreshPower(player);
  },
  onNewDay: (player) => player.push(PlayerPush.info, { days: daysPlayed(player) }),

  attributes(player) {
    const { grade } = profileOf(player);
    return [AttributeUtil.getAttrByTemp(levelRow(grade), grade)];
  },
  listeners: [when(levelChanged, refreshPower)],

  requests: [
    on(CommonRequest.newbieProgress, [arg.count], (player, newbie) => updateProfile(player, { newbie })),
    // An operator would keep this for statistics; the sandbox has no use for it.
    on(CommonRequest.deviceInfo, [arg.natural], () => {}),
  ],

  gm: {
    level: gmCommand("设置等级 <等级>", [arg.count], setLevel),
    chapter: gmCommand("设置关卡 <关卡>", [arg.count], (player, chapter) => updateProfile(player, { chapter })),
    vip: gmCommand("设置VIP <等级>", [arg.natural], setVip),
  },
});
