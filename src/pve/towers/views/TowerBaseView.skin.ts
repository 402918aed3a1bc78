/*
 * Lays out the page of one tower: a scene with the guardian and its side links on top, then the
 * reward panel, then the two buttons. Texts and states that depend on the tower are left for
 * TowerBaseView to fill through the parts.
 */
import { column, FILL, group, row, skin } from "@/engine";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { recommendCapView } from "@/widgets/numbers/RecommendCapView";
import {
  caption,
  heading,
  linkButton,
  ONE_LINE,
  panel,
  primaryButton,
  secondaryButton,
  sectionHeading,
  spacing,
  stamp,
  title,
} from "@/widgets/theme";
import { foeStage } from "../../modes/floors/FoeStage";
import { towerLimitAwardBox } from "./TowerLimitAwardBox";

export const towerSkin = skin("TowerBaseView", () => {
  const floorTxt = title({ horizontalCenter: 0, top: 0, wordWrap: false });
  const stage = foeStage(FILL);
  const limitBox = towerLimitAwardBox({ right: 0, top: 0 });
  const rankBtn = linkButton("rank_enter");
  const exchangeBtn = linkButton("tower_exchange");
  const leaderTxt = caption({ wordWrap: false });
  // Held in one column so that the view can slide them in together.
  const links = column({ left: 0, top: 0, gap: spacing.sm, align: "start" }, rankBtn, exchangeBtn, leaderTxt);
  // Hidden until the view finds that the last floor is cleared.
  const doneImg = stamp("tower_done", "jade", { horizontalCenter: 0, top: 60, visible: false });
  // Takes the height that the panel and the button row leave over.
  const scene = group({ flex: 1, alignSelf: "stretch" }, stage, floorTxt, limitBox, links, doneImg);

  const rewardTxt = heading(ONE_LINE);
  const goodsList = rewardStrip({ size: 66 });
  const capView = recommendCapView();
  const mopUpBtn = secondaryButton("campaign15");
  const challengeBtn = primaryButton("37");
  const root = column(
    { ...FILL, padding: [spacing.md, spacing.lg], gap: spacing.sm },
    scene,
    panel(sectionHeading(rewardTxt), goodsList, capView),
    row({ justify: "center", gap: spacing.lg, height: 64 }, mopUpBtn, challengeBtn),
  );
  // The view reaches only what is named here; the scene, the panel and the button row stay private
  // to the layout.
  return {
    root,
    parts: {
      floorTxt,
      stage,
      limitBox,
      rankBtn,
      exchangeBtn,
      links,
      leaderTxt,
      doneImg,
      rewardTxt,
      goodsList,
      capView,
      mopUpBtn,
      challengeBtn,
    },
  };
});
