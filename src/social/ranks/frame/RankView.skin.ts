/*
 * Lays out the page of RankView from top to bottom: a stage with the first place between the tabs
 * and the buttons, the scrolling places, and the player's own line. It holds no data; RankView
 * fills the parts returned here.
 */
import { column, group, list, row, scroller, skin, spacer } from "@/engine";
import { caption, goldPanel, page, roundButton, spacing, valueText } from "@/widgets/theme";
import { firstPlace } from "../kit/FirstPlace";
import { LastRankPopItem } from "../kit/placeRows";
import { RankBtnListItem } from "./RankBtnListItem";

/** Their dots stick out at the corner, within the scroller. */
const DOT_ROOM = 8;
/** The last tab in sight is cut off, so that one sees there are more. */
const TABS = { left: -DOT_ROOM, top: -DOT_ROOM, bottom: 16, width: 100 + 2 * DOT_ROOM } as const;

export const rankViewSkin = skin("RankView", () => {
  // The padding undoes the scroller's offset: it starts at -8 and the tabs 8 further in, so they
  // stand at 0. Of its width of 116 the two paddings take 16, which leaves 100 for a tab.
  const tabList = list({ renderer: RankBtnListItem, gap: spacing.xs, padding: DOT_ROOM, requireSelection: true });
  const first = firstPlace({ horizontalCenter: 12, top: 0 });
  const worshipBtn = roundButton("rank_json.rank_worship_png", "rank_worship");
  const boxBtn = roundButton("rank_json.rank_deeds_png", "lx5");
  const worshipTxt = caption({ textAlign: "center" });
  const places = list({ renderer: LastRankPopItem, gap: spacing.xs });
  const myRankTxt = valueText();
  const myScoreTxt = valueText();
  const actions = column(
    { right: 0, top: spacing.sm, gap: spacing.md, align: "center" },
    worshipBtn,
    worshipTxt,
    boxBtn,
  );
  // The stage has a fixed height of 372, and the places take what is left, so a long list scrolls
  // without moving the own line.
  return {
    root: page(
      { gap: spacing.sm },
      group({ height: 372 }, first, scroller(tabList).set(TABS), actions),
      scroller(places).set({ flex: 1 }),
      goldPanel(row({ gap: spacing.sm }, caption("public204"), myRankTxt, spacer(), myScoreTxt)),
    ),
    parts: { tabList, first, worshipBtn, worshipTxt, boxBtn, places, myRankTxt, myScoreTxt },
  };
});
