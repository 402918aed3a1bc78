/*
 * Lays out the arena page from top to bottom: the leader with the two buttons, the fights left
 * with the countdown, four opponents in two rows, and the player's own line. It holds no data; the
 * view fills the parts returned here.
 */
import { column, group, type PartsOf, row, skin, spacer } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { ownLine } from "@/social/ranks/kit/OwnLine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  bodyText,
  caption,
  glassPanel,
  heading,
  ONE_LINE,
  page,
  plusButton,
  smallButton,
  spacing,
} from "@/widgets/theme";
import { ArenaPvpItem } from "./ArenaPvpItem";

export const arenaSkin = skin("ArenaView", () => {
  const firstHead = personHead({ size: 64 });
  const firstTxt = heading({ ...ONE_LINE, maxWidth: 220 });
  const firstScoreTxt = caption(ONE_LINE);
  const timeTxt = countdown("arena_season_ends");
  const rankBtn = smallButton("rank_enter");
  const rewardBtn = smallButton("danbattle20");
  // The index serves twice: the card sends it as the challenged place, and the view fills the card
  // from the same index of the opponent list. Both must keep the same order.
  const opponents = [0, 1, 2, 3].map((place) => new ArenaPvpItem(place));
  const own = ownLine();
  const countTxt = bodyText({ wordWrap: false });
  const addBtn = plusButton();
  const leader = column({ flex: 1, gap: 2 }, caption("arena_first", ONE_LINE), firstTxt, firstScoreTxt);
  // The empty flexible group takes the spare height and so keeps the own line at the bottom.
  return {
    root: page(
      { gap: spacing.md },
      glassPanel(row({ gap: spacing.sm }, firstHead, leader, column({ gap: spacing.xs }, rankBtn, rewardBtn))),
      row({ gap: spacing.sm }, countTxt, addBtn, spacer(), timeTxt),
      row({ justify: "between" }, ...opponents.slice(0, 2)),
      row({ justify: "between" }, ...opponents.slice(2)),
      group({ flex: 1 }),
      own,
    ),
    parts: {
      firstHead,
      firstTxt,
      firstScoreTxt,
      timeTxt,
      rankBtn,
      rewardBtn,
      opponents,
      own,
      countTxt,
      addBtn,
    },
  };
});

export type ArenaParts = PartsOf<typeof arenaSkin>;
