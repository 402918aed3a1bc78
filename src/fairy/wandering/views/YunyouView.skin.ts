/*
 * Lays out the wandering page and hands its parts to the view that fills them. From top to bottom
 * stand the rank panel, four opponents in two rows, the demon or the records, and a foot with the
 * fights left, the walking hero and the change of opponents. Nothing here reads the game's state
 * or handles the page's own buttons; only the opponent cards bring their taps with them.
 */
import { column, group, list, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { fadeCutRows } from "@/widgets/lists/fadeCutRows";
import { GeneralRecordItem } from "@/widgets/rows/textRows";
import {
  bodyText,
  glassPanel,
  goldPanel,
  ONE_LINE,
  page,
  plusButton,
  primaryButton,
  progressBar,
  smallButton,
  smallDangerButton,
  smallPrimaryButton,
  spacing,
  valueText,
} from "@/widgets/theme";
import { FigureBattleView } from "@/world/avatar/figures/FigureBattleView";
import { YunyouPvpItem } from "./YunyouPvpItem";

/** The player on his way, at the foot of the page. */
const HERO = { x: 30, y: 84, scaleX: 0.7, scaleY: 0.7 } as const;
/** The demon takes the place of the records, so that the foot of the page stays where it is. */
const DEMON_ROOM = { flex: 1, minHeight: 62 } as const;

export const yunyouSkin = skin("YunyouView", () => {
  const firstTxt = bodyText({ ...ONE_LINE, maxWidth: 250 });
  const leaderBtn = smallPrimaryButton("task_challenge");
  const rankBtn = smallButton("rank_enter");
  // The view sets percentages, so the full bar stays at 100 whatever score the next box needs.
  const stageBar = progressBar({ tone: "jade", maximum: 100, flex: 1 });
  const rewardBtn = smallButton("cptrial4");
  const targetBtn = smallButton("mt_title");
  const rankGroup = glassPanel(
    { gap: spacing.xs },
    row({ gap: spacing.sm }, firstTxt, spacer(), leaderBtn, rankBtn),
    row({ gap: spacing.sm }, stageBar, rewardBtn, targetBtn),
  );
  // The numbers are places in the server's list, counted from 0. A card sends its own with a
  // request, and the view fills it from the same index, so the order must stay.
  const opponents = [0, 1, 2, 3].map((place) => new YunyouPvpItem(place));
  const recordList = list({ renderer: GeneralRecordItem, gap: 2 });
  const recordGroup = glassPanel({ flex: 1 }, fadeCutRows(scroller({ flex: 1 }, recordList)));
  const demonBtn = smallDangerButton("task_challenge");
  const demon = goldPanel(row({ gap: spacing.sm }, bodyText("yunyou_demon", { flex: 1 }), demonBtn));
  // The view shows either this group or the records, never both. Both stretch with `flex: 1`,
  // which lets one fill the room of the other.
  const demonGroup = column(DEMON_ROOM, demon);
  const countTxt = bodyText({ wordWrap: false });
  const addBtn = plusButton();
  const priceIcon = smallIcon();
  const priceTxt = valueText(ONE_LINE);
  const priceGroup = row({ gap: spacing.xs }, priceIcon, priceTxt);
  const changeBtn = primaryButton("shop4");
  // The figure takes no part in the layout. The group around it reserves 60 by 84 instead, twice
  // its x and once its y, which puts its origin at the middle of the lower edge.
  const hero = new FigureBattleView().set({ ...HERO, includeInLayout: false });
  return {
    root: page(
      { gap: spacing.sm },
      rankGroup,
      row({ justify: "between" }, ...opponents.slice(0, 2)),
      row({ justify: "between" }, ...opponents.slice(2)),
      demonGroup,
      recordGroup,
      row(
        { gap: spacing.sm },
        countTxt,
        addBtn,
        spacer(),
        group({ width: 2 * HERO.x, height: HERO.y }, hero),
        spacer(),
        column({ align: "center", gap: 2 }, group(priceGroup), changeBtn),
      ),
    ),
    parts: {
      rankGroup,
      firstTxt,
      leaderBtn,
      rankBtn,
      stageBar,
      rewardBtn,
      targetBtn,
      opponents,
      recordList,
      recordGroup,
      demonBtn,
      demonGroup,
      countTxt,
      addBtn,
      priceIcon,
      priceTxt,
      priceGroup,
      changeBtn,
      hero,
    },
  };
});

/**
 * Derived from the skin, so a part added or renamed there reaches the view's types by itself.
 */
export type YunyouParts = PartsOf<typeof yunyouSkin>;
