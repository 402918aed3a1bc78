/*
 * Builds the display tree of the world page and hands back its root together with the named parts
 * that the view fills later. The upper area stretches and holds the background, the road with its
 * nodes, the traveller's head and names, and the boss reward. Beneath it lie the entries and the
 * challenge panel. Nothing here reads game state: texts, rewards and visibility are left for the
 * view to set.
 */
import { Language } from "@/core/text/Language";
import { COVER, column, FILL, group, image, row, skin } from "@/engine";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { headView } from "@/widgets/names/BaseHeadView";
import {
  bodyText,
  colors,
  heading,
  ONE_LINE,
  outlinedText,
  panel,
  primaryButton,
  progressBar,
  spacing,
  stamp,
} from "@/widgets/theme";
import { NODE_PLACES, ROAD, worldPicture } from "../roadLayout";
import { WorldBossRewardView } from "./WorldBossRewardView";
import { WorldEntries } from "./WorldEntries";
import { WorldNodeView } from "./WorldNodeView";
import { WorldSmallNode } from "./WorldSmallNode";

export const worldViewSkin = skin("WorldView", () => {
  const bgImg = image(COVER);
  // Nodes keep the order of NODE_PLACES, and the view uses a node's index to ask for its chapter,
  // so reordering the places also changes which chapter each one stands for.
  const nodes = NODE_PLACES.map(([x, y]) => new WorldNodeView().set({ x, y }));
  const smallNode = new WorldSmallNode();
  const worldTxt = outlinedText({ ...ONE_LINE, size: 24 });
  const playerHead = headView({ size: 56 });
  const nameTxt = outlinedText({ ...ONE_LINE, size: 16, textColor: colors.textGold });
  const traveller = row({ left: spacing.md, top: spacing.md, gap: spacing.md }, playerHead, column(worldTxt, nameTxt));
  const trail = image({ source: worldPicture("trail"), width: ROAD.width, height: ROAD.height });
  // The group and the trail share the size in ROAD, so node positions count from the corner of the
  // picture.
  const road = group({ width: ROAD.width, height: ROAD.height, verticalCenter: 0 }, trail, ...nodes, smallNode);

  const bossReward = new WorldBossRewardView().set({ right: spacing.md, top: spacing.md });
  const entries = new WorldEntries();

  const chapterTxt = heading();
  const descTxt = bodyText({ flex: 1, textAlign: "right" });
  const goodsList = rewardStrip({ size: 60, justify: "start", flex: 1 });
  const taskProgress = progressBar({
    width: 180,
    labelFunction: (done, goal) => Language.getString("public022", done, goal),
  });
  const challengeBtn = primaryButton("37");
  const finishedImg = stamp("world_finished");
  // The view shows the progress bar while something remains to be done and the button once nothing
  // does, so these two share a row without appearing together.
  const challenge = panel(
    row({ gap: spacing.md }, chapterTxt, descTxt),
    row({ gap: spacing.md, height: 64 }, goodsList, taskProgress, challengeBtn, finishedImg),
  );

  const lower = column({ padding: spacing.md, gap: spacing.lg }, entries, challenge);
  return {
    root: column(FILL, group({ flex: 1 }, bgImg, road, traveller, bossReward), lower),
    parts: {
      bgImg,
      nodes,
      smallNode,
      worldTxt,
      playerHead,
      nameTxt,
      bossReward,
      entries,
      chapterTxt,
      descTxt,
      goodsList,
      taskProgress,
      challengeBtn,
      finishedImg,
    },
  };
});
