/*
 * Builds the layout shared by the boss pages, from top to bottom: an optional strip of turns, the
 * scene with its boss, the rewards, a row for extras and the way in. Small builders each return
 * their pieces along with the parts that a page fills later, and `bossPageSkin` puts them
 * together. Whether rows for bosses or turns are passed decides the arrangement: a list pushes the
 * scene aside and moves the leader's plate, and turns make the boss smaller.
 */
import { column, FILL, group, list, row, scroller, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { FrameEffectTogView } from "@/widgets/frame/FrameEffectTogView";
import { ARROW_ROOM } from "@/widgets/frame/FrameEffectTogView.skin";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  bodyText,
  caption,
  colors,
  glassPanel,
  glow,
  heading,
  helpButton,
  hint,
  linkButton,
  ONE_LINE,
  page,
  panel,
  pedestal,
  plusButton,
  primaryButton,
  progressBar,
  sectionHeading,
  spacing,
  title,
} from "@/widgets/theme";
import { BossCampItem } from "./BossCampItem";
import type { BossTurnItem } from "./BossTurnItem";

/**
 * Shared by the list, the plate below it and the scene's left edge, so that the three stay in
 * line.
 */
const LIST_WIDTH = 184;
const BETWEEN_ARROWS = { ...FILL, left: ARROW_ROOM, right: ARROW_ROOM };
/** Beneath the turns there is less height, and the boss must not reach into its name. */
const SCALE_BELOW_TURNS = 0.76;

export interface BossPageRows {
  /** The rows of the list of bosses. Without them the boss stands alone. */
  bosses?: new () => BossCampItem;
  /**
   * The rows of the strip of turns. Without them the parts `turnList`, `turnScroller` and
   * `turnArrows` don't exist, so a page has to check before using them.
   */
  turns?: new () => BossTurnItem;
}

function turnStrip(renderer: new () => BossTurnItem) {
  const turnList = list({ renderer, horizontal: true, gap: spacing.sm });
  const turnScroller = scroller({ ...BETWEEN_ARROWS, scrollPolicyV: "off" }, turnList);
  const turnArrows = new FrameEffectTogView();
  // The arrows aren't tied to the scroller here; `BossPage` does that in its constructor, where it
  // also sets the width of a turn.
  return { strip: group({ height: 104 }, turnScroller, turnArrows), parts: { turnList, turnScroller, turnArrows } };
}

/** The boss on its pedestal, beside the list if there is one. */
function bossScene(hasList: boolean, scale: number) {
  const nameTxt = title({ horizontalCenter: 0, top: 0, wordWrap: false });
  const modelGroup = group({ width: 0, height: 0 });
  // Neither this group nor the model's has a size: they are anchor points, 62 above the scene's
  // bottom. `BossPage` adds the figure and the skeleton to `modelGroup`, and the pedestal shrinks
  // along with them because the scale sits on their common parent.
  const stand = group(
    { horizontalCenter: 0, bottom: 62, width: 0, height: 0, scaleX: scale, scaleY: scale },
    pedestal({ horizontalCenter: 0, verticalCenter: -6 }),
    modelGroup,
  );
  // Counts in percent, not in life points. `showLife` rounds down for the bar and keeps one
  // decimal in the label, so 45.5 percent fills it to 45 and reads "45.5%".
  const lifeBar = progressBar({ horizontalCenter: 0, bottom: 0, width: 260, tone: "red", maximum: 100 });
  const helpBtn = helpButton({ left: 0, top: 0 });
  const scene = group(
    { left: hasList ? LIST_WIDTH + spacing.sm : 0, right: 0, top: 0, bottom: 0 },
    glow({ horizontalCenter: 0, verticalCenter: 20, width: 300, height: 300 }),
    stand,
    nameTxt,
    lifeBar,
    helpBtn,
  );
  return { scene, nameTxt, modelGroup, stand, lifeBar, helpBtn };
}

/** Below the list, or else in a corner, so that it doesn't hide the boss. */
function leaderPlate(hasList: boolean) {
  const leaderTxt = heading(ONE_LINE);
  const scoreTxt = caption(ONE_LINE);
  const leaderHead = personHead({ size: hasList ? 40 : 48, visible: false });
  const powerTxt = caption({ ...ONE_LINE, visible: false });
  const leaderTitle = hint("", { ...ONE_LINE, textColor: colors.textGold });
  const words = [leaderTxt, powerTxt, scoreTxt];
  // Beside a list the plate takes the list's width at the bottom left, with the head next to the
  // words; otherwise it is a narrow stack at the right, with the head between title and words.
  const place = hasList ? { left: 0, bottom: 0, width: LIST_WIDTH } : { right: 0, top: 44, width: 148 };
  const leaderGroup = glassPanel(
    { ...place, padding: spacing.sm, gap: 2 },
    // Beside a list there is no room for more height.
    ...(hasList
      ? [row({ gap: spacing.sm }, leaderHead, column({ flex: 1, gap: 2 }, leaderTitle, ...words))]
      : [leaderTitle, row({ justify: "center" }, leaderHead), ...words]),
  );
  return { leaderGroup, leaderTitle, leaderHead, leaderTxt, powerTxt, scoreTxt };
}

/**
 * All four links are built for every mode. `BossPage` hides the rank and award links at first,
 * shows the preview only if there is more than one preview key, and the activity link only while
 * there is an activity.
 */
function rewardPanel(titleKey: string) {
  const rewardList = rewardStrip({ size: 62 });
  const preBtn = linkButton("boss_rewards");
  const rankBtn = linkButton("rank89");
  const awardBtn = linkButton("cboss_10");
  const funnyBtn = linkButton("boss_activity");
  const links = row({ justify: "center", gap: spacing.lg }, preBtn, rankBtn, awardBtn, funnyBtn);
  return {
    rewards: panel(sectionHeading(titleKey), rewardList, links),
    parts: { rewardList, preBtn, rankBtn, awardBtn, funnyBtn },
  };
}

/** The challenges left, and the buttons that spend one, or what the player waits for. */
function entryRows() {
  const countTxt = bodyText({ wordWrap: false });
  const addBtn = plusButton();
  const ticketIcon = smallIcon({ visible: false });
  const countGroup = row({ justify: "center", gap: spacing.sm, height: 36 }, ticketIcon, countTxt, addBtn);
  const noteTxt = hint({ textAlign: "center" });
  const leavesTxt = countdown("familybattle17", { textAlign: "center", visible: false });
  const timeTxt = countdown(undefined, { textAlign: "center", horizontalCenter: 0, verticalCenter: 0 });
  const challengeBtn = primaryButton("37", { horizontalCenter: 0 });
  const sweepBtn = primaryButton("campaign56", { horizontalCenter: 0, visible: false });
  // The two buttons and the countdown share one group of fixed height, so the page doesn't jump
  // when one replaces another. They also share its middle: whoever shows `sweepBtn` has to hide
  // `challengeBtn`, or they overlap.
  return {
    rows: [countGroup, noteTxt, leavesTxt, group({ height: 64 }, challengeBtn, sweepBtn, timeTxt)],
    parts: { countGroup, ticketIcon, countTxt, addBtn, noteTxt, leavesTxt, timeTxt, challengeBtn, sweepBtn },
  };
}

/** The page of a boss mode: whom to fight, what it gives, and the way in. */
export const bossPageSkin = (name: string, { bosses, turns }: BossPageRows = {}) =>
  skin(name, () => {
    const hasList = bosses !== undefined;
    const turnBar = turns && turnStrip(turns);
    // Built even when the page has no list, because `BossPage` listens to it and selects through
    // it. In that case it just isn't placed in the scene.
    const bossList = list({ renderer: bosses ?? BossCampItem, gap: spacing.sm });
    const stage = bossScene(hasList, turns ? SCALE_BELOW_TURNS : 1);
    const leader = leaderPlate(hasList);
    const prize = rewardPanel(turns ? "campaign7" : "public107");
    // Empty here, and handed out as a part so that a mode can put its own things between the
    // rewards and the way in.
    const extras = row({ justify: "center", gap: spacing.md });
    const entry = entryRows();
    const root = page(
      { padding: [spacing.sm, spacing.lg], gap: spacing.sm },
      ...(turnBar ? [turnBar.strip] : []),
      group(
        { flex: 1 },
        stage.scene,
        // A large boss stands behind the rows, not over them.
        ...(hasList ? [scroller({ left: 0, top: 0, bottom: 0, width: LIST_WIDTH }, bossList)] : []),
        leader.leaderGroup,
      ),
      prize.rewards,
      extras,
      ...entry.rows,
    );
    // The parts are merged into one flat object, so names must differ between the builders; of two
    // equal ones the later would win silently.
    return {
      root,
      parts: { ...turnBar?.parts, bossList, ...stage, ...leader, ...prize.parts, extras, ...entry.parts },
    };
  });
