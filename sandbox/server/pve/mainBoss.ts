import { arg, defineServerFeature, MINUTE, on } from "@sandbox/server/runtime";
import { mainBossId } from "@/guide/task/rules";
import { BossRequest } from "@/pve/boss/protocol";
import { SceneType } from "@/world/map/rules";
import type { BossMode } from "../battle/bossRoom/BossMode";
import { joinFight } from "../battle/bossRoom/fight";
import { profileOf, updateProfile } from "../core/player/profile";
import { mapOf, refuseEntry } from "../world/maps";

const chapterBoss: BossMode = {
  timeLimit: MINUTE,
  admit(player, mapId) {
    if (mapOf(player)) refuseEntry("not on the chapter map");
    if (mapId !== mainBossId(profileOf(player).chapter)) refuseEntry("not this chapter's boss");
  },
  settle(player, { won }) {
    const { chapter } = profileOf(player);
    if (won) updateProfile(player, { chapter: chapter + 1 });
    return { chapter };
  },
};

export default defineServerFeature({
  requests: [on(BossRequest.mainBoss, [arg.count], (player, mapId) => joinFight(player, SceneType.Chapter, mapId))],
  bossModes: { [SceneType.Chapter]: chapterBoss },
});
