/*
 * Hands out the boxes for chapters reached and shows who has come how far in the world. The
 * chapter in a player's profile is the measure for all of it: it opens boxes, ranks him on the
 * road board and, when it changes, sets the sections derived from it. Claimed boxes are remembered
 * per player and sent at login and after each claim.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  on,
  type Player,
  playerRecord,
  serverEvent,
  when,
} from "@sandbox/server/runtime";
import { StaticData } from "@/core/config/StaticData";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { PlayerPush } from "@/core/player/protocol";
import { TRAVELLERS, WORLD_SWITCH, WorldPush, WorldRequest } from "@/pve/world/protocol";
import { boxPreviewKey, worldChapterOf } from "@/pve/world/rules";
import { RankType } from "@/social/ranks/RankType";
import { give } from "../core/goods/inventory";
import { chapterChanged, profileOf, updateProfile } from "../core/player/profile";
import { ensureOpen } from "../core/switches";
import { peopleBoard } from "../social/ranks/RankBoard";
import { boardOf, standingsOf } from "../social/ranks/standings";

export const chapterBoxes = playerRecord("chapterBoxes", () => ({ claimed: [] as number[] }));

export const chapterBoxClaimed = serverEvent<[target: number]>();

function pushBoxes(player: Player): void {
  player.push(PlayerPush.popInfo, { isReceive: chapterBoxes.of(player).claimed });
}

function claimBox(player: Player, target: number): void {
  ensureOpen(player, WORLD_SWITCH);
  const { claimed } = chapterBoxes.of(player);
  // The target must be a chapter that has a box, and the player must have reached it: at chapter
  // 30, a box for 30 is within reach and one for 31 is not.
  ensure(StaticData.CHAPTER_BOXES.includes(target) && profileOf(player).chapter >= target, "no box within reach");
  ensure(!claimed.includes(target), "claimed already");
  // `claimed` is the list within the player's record, so this push is what bars a second claim. It
  // comes before the message that sends the list.
  claimed.push(target);
  give(player, previewGoods(boxPreviewKey(target)), GoodsReason.Reward);
  pushBoxes(player);
  chapterBoxClaimed.emit(player, target);
}

/** The list of who has come furthest ends in the last land, and would leave all others empty. */
function pushTravellers(player: Player, worldChapter: number): void {
  const { world } = player;
  // Filtered before it is cut to length, so that the places go to people within this land, in the
  // order of the standings.
  const here = standingsOf(world, boardOf(world, RankType.world_road)).filter(
    ({ score }) => worldChapterOf(score).chapter === worldChapter,
  );
  // `entry` is called only for those who are shown.
  const people = here.slice(0, TRAVELLERS).map(({ score, entry }) => ({ ...entry(), score }));
  player.push(WorldPush.travellers, { worldChapter, people });
}

function arrive(player: Player, chapter: number): void {
  // Keeps both the land that the chapter belongs to and the chapter itself.
  updateProfile(player, { sections: worldChapterOf(chapter).chapter, use_sections: chapter });
}

export default defineServerFeature({
  onLogin: pushBoxes,
  requests: [
    on(WorldRequest.chapterBox, [arg.count], claimBox),
    on(WorldRequest.travellers, [arg.count], pushTravellers),
  ],
  listeners: [when(chapterChanged, arrive)],
  rankBoards: {
    [RankType.world_road]: peopleBoard({
      score: (player) => profileOf(player).chapter,
      residentScore: ({ progress }) => progress.chapter,
    }),
  },
});
