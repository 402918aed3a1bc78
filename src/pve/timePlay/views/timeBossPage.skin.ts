/*
 * Lays out the parts that the pages on a world's boss share, from the stage with the figure down
 * to a row of actions. TimeBossPage fills most of them and switches some by the boss's state;
 * those it leaves alone are for its subclasses. Positions on the stage are fixed offsets, while
 * the stage itself takes the height that the rows below leave over.
 */
import { hpBarArt } from "@/battle/hud/hudArt";
import { column, FILL, group, image, type PartsOf, row, skin } from "@/engine";
import { NewRankEnterView } from "@/social/ranks/kit/NewRankEnterView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { costLine } from "@/widgets/kit/CostLine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  bodyText,
  glow,
  goldPill,
  helpButton,
  ONE_LINE,
  panel,
  pedestal,
  pill,
  plusButton,
  primaryButton,
  progressBar,
  secondaryButton,
  sectionHeading,
  spacing,
  stamp,
  title,
} from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { BOSS_TITLE } from "../rules";

const DRAIN_MS = 400;
const RANK = { width: 44, height: 44 } as const;
/** The line of the cost keeps its place, so that the boss does not drop as its life ends. */
const COST_HEIGHT = 44;
/** Where the badge of the floor hangs. */
const FLOOR = { left: 0, top: 52 } as const;

/** A boss of time: its floor, its life, what it gives and the ways to take it on. */
export const timeBossSkin = (name: string) =>
  skin(name, () => {
    const helpBtn = helpButton({ left: 0, top: 0 });
    const rankEntry = new NewRankEnterView().set({ right: 0, top: 40 });
    // Its complete event is what makes TimeBossPage ask for the new season.
    const timeLab = countdown("time_season", { ...ONE_LINE, endedKey: "familyboss38" });
    const nameTxt = title({ size: 24, horizontalCenter: 0, top: 44, wordWrap: false });
    const figure = new FigureView();
    // A group without size is a mere anchor: the figure is placed from this point, in the middle
    // and 82 above the bottom.
    const figureGroup = group({ horizontalCenter: 0, bottom: 82, width: 0, height: 0 }, figure);
    // Drawn in this order, glow at the back and figure in front. TimeBossPage.addSeal inserts at
    // index 1, so a child put before the pedestal would change where the seal lies.
    const bossGroup = group(
      { ...FILL, touchThrough: false },
      glow({ horizontalCenter: 0, verticalCenter: 20, width: 320, height: 320 }),
      pedestal({ horizontalCenter: 0, bottom: 44 }),
      figureGroup,
    );
    // The maximum of 100 goes with the percent that TimeBossPage sets as value. Raw life would
    // overfill the bar.
    const lifeBar = progressBar({
      horizontalCenter: 0,
      bottom: 0,
      width: 320,
      tone: "red",
      trail: "gold",
      maximum: 100,
      slideDuration: DRAIN_MS,
    });
    // Sits over the life bar and is hidden together with it once the boss is passed.
    const rankImg = image(hpBarArt(`hp_title_${BOSS_TITLE}`), { ...RANK, horizontalCenter: 0, bottom: 14 });
    const floorTxt = title({ size: 20, wordWrap: false });
    const rewardList = rewardStrip({ size: 66 });
    const cost = costLine();
    const addBtn = plusButton();
    // The claim button, sweepBtn, challengeBtn, the stamp and howTxt share one row. TimeBossPage
    // switches the claim button and the stamp; the other three are not touched there, so
    // showActions has to set them for every state.
    const claimBtn = primaryButton("platform20");
    const sweepBtn = secondaryButton("campaign15");
    const challengeBtn = primaryButton("37");
    const passImg = stamp("time_boss_done", "jade");
    /** For a boss that is struck without a button. */
    const howTxt = bodyText("timeboss1", { ...ONE_LINE, visible: false });
    // Later children lie above earlier ones, so the name, bar and buttons stay in front of the
    // boss. The flex of 1 lets the stage shrink or grow with the page.
    const stage = group(
      { flex: 1, alignSelf: "stretch" },
      bossGroup,
      nameTxt,
      lifeBar,
      rankImg,
      helpBtn,
      goldPill({ ...FLOOR, height: 34 }, floorTxt),
      rankEntry,
      pill({ right: 0, top: 0 }, timeLab),
    );
    // The rows of cost and actions have fixed heights, so the stage above keeps its size when
    // their contents are hidden or swapped.
    const root = column(
      { ...FILL, padding: [spacing.md, spacing.lg], gap: spacing.sm },
      stage,
      panel(sectionHeading("public107"), rewardList),
      row({ justify: "center", gap: spacing.sm, height: COST_HEIGHT }, cost, addBtn),
      row({ justify: "center", gap: spacing.lg, height: 64 }, claimBtn, sweepBtn, challengeBtn, passImg, howTxt),
    );
    // Only what is listed here can be reached through parts. The pills and the reward panel are
    // left out, so pages change their contents but not them.
    return {
      root,
      parts: {
        helpBtn,
        rankEntry,
        timeLab,
        nameTxt,
        figure,
        figureGroup,
        bossGroup,
        lifeBar,
        rankImg,
        floorTxt,
        rewardList,
        cost,
        addBtn,
        claimBtn,
        sweepBtn,
        challengeBtn,
        passImg,
        howTxt,
        stage,
      },
    };
  });

/**
 * Derived from the skin, so a part added to or taken from the list above changes the type for the
 * pages too.
 */
export type TimeBossParts = PartsOf<ReturnType<typeof timeBossSkin>>;
