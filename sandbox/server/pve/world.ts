import {
  arg,
  defineServerFeature,
  ensure,
  on,
  type Player,
  playerRecord,
  serverEvent,
  when,
  worldRecord,
} from "@sandbox/server/runtime";
import { StaticData } from "@/core/config/StaticData";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { PlayerPush } from "@/core/player/protocol";
import { WORLD_RANK_LENGTH, WORLD_SWITCH, WorldPush, type WorldRankEntry, WorldRequest } from "@/pve/world/protocol";
import { boxPreviewKey, worldChapterOf } from "@/pve/world/rules";
import { give } from "../core/goods/inventory";
import { powerOf } from "../core/player/power";
import { chapterChanged, profileOf, updateProfile } from "../core/player/profile";
import { ensureOpen } from "../core/switches";

export const chapterBoxes = playerRecord("chapterBoxes", () => ({ claimed: [] as number[] }));
/** The foremost players. Of two in the same chapter, the one who came first leads. */
const leaders = worldRecord("roadLeaders", () => ({ places: [] as { uid: number; chapter: number }[] }));

export const chapterBoxClaimed = serverEvent<[target: number]>();

function pushBoxes(player: Player): void {
  player.push(PlayerPush.popInfo, { isReceive: chapterBoxes.of(player).claimed });
}

function claimBox(player: Player, target: number): void {
  ensureOpen(player, WORLD_SWITCH);
  const { claimed } = chapterBoxes.of(player);
  ensure(StaticData.CHAPTER_BOXES.includes(target) && profileOf(player).chapter >= target, "no box within reach");
  ensure(!claimed.includes(target), "claimed already");
  claimed.push(target);
  give(player, previewGoods(boxPreviewKey(target)), GoodsReason.Reward);
  pushBoxes(player);
  chapterBoxClaimed.emit(player, target);
}

function arrive(player: Player, chapter: number): void {
  updateProfile(player, { sections: worldChapterOf(chapter).chapter, use_sections: chapter });
  const record = leaders.of(player.world);
  const uid = player.account.id;
  const places = [...record.places.filter((place) => place.uid !== uid), { uid, chapter }];
  record.places = places.sort((a, b) => b.chapter - a.chapter).slice(0, WORLD_RANK_LENGTH);
}

function rankEntry(player: Player): WorldRankEntry {
  const { id: uid, name, sex } = player.account;
  const { chapter, currentHead, currentFrame, svip } = profileOf(player);
  return { uid, name, sex, head: currentHead, hfrm: currentFrame, svip, cap: powerOf(player), score: chapter };
}

function pushRank(player: Player): void {
  const { world } = player;
  player.push(
    WorldPush.rank,
    leaders.of(world).places.map(({ uid }) => rankEntry(world.player(uid))),
  );
}

export default defineServerFeature({
  onLogin: pushBoxes,
  requests: [on(WorldRequest.rank, [], pushRank), on(WorldRequest.chapterBox, [arg.count], claimBox)],
  listeners: [when(chapterChanged, arrive)],
});
