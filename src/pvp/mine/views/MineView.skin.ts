/*
 * Lays out the mine's main view: the leader and shop buttons on top, the two countdowns below,
 * then the map with its floor list, and the action buttons at the foot. workGroup and closedGroup
 * take the same flexible place, and the view shows one of them at a time. The parts are handed out
 * by name, so MineView can fill them and bind its events.
 */
import { column, group, list, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  bodyText,
  caption,
  colors,
  glassPanel,
  helpButton,
  hint,
  ONE_LINE,
  page,
  smallButton,
  smallPrimaryButton,
  spacing,
} from "@/widgets/theme";
import { MineFloorItem } from "./MineFloorItem";
import { mineMap } from "./MineMapView";
import { minePre } from "./MinePreView";

const FELLOWS_BELOW = 24;

export const mineSkin = skin("MineView", () => {
  const mvpHead = personHead({ size: 64 });
  const mvpNameTxt = bodyText({ ...ONE_LINE, bold: true, maxWidth: 112 });
  const mvpLine = row({ gap: spacing.xs }, caption("rank_first", ONE_LINE), mvpNameTxt);
  const mvpGuildTxt = caption({ ...ONE_LINE, maxWidth: 150 });
  const mvpScoreTxt = caption({ ...ONE_LINE, textColor: colors.textGold, maxWidth: 150 });
  const mvpGroup = column({ gap: 0, align: "start" }, mvpLine, mvpGuildTxt, mvpScoreTxt);
  // Shares its place with mvpGroup, so just one of the two may be visible.
  const noMvpTxt = hint("mine_no_leader", ONE_LINE);
  const rankBtn = smallButton("rank_enter");
  const shopBtn = smallButton("mine_shop");
  const helpBtn = helpButton();
  // Starts hidden, because whether the mine is open is known only once its info has been read.
  const openTxt = countdown("mine_closes_in", { ...ONE_LINE, visible: false });
  const rankTxt = countdown("mine_settles_in", ONE_LINE);

  // One floor has to stay selected, as the map always shows the selected one.
  const floorList = list({ renderer: MineFloorItem, gap: spacing.xs, requireSelection: true });
  const floorScroller = scroller(floorList).set({ width: 80, percentHeight: 100 });
  const mapView = mineMap();
  const restTxt = countdown("mine_rest", ONE_LINE);
  const quickBtn = smallButton("mine_quicken");
  // Laid over the top of the map by its left and top, so showing or hiding it does not move the
  // nodes.
  const restGroup = row({ left: 50, top: 0, gap: spacing.sm }, restTxt, quickBtn);
  // Below the map, clear of its last nodes' powers.
  const fellowsTxt = caption("", { ...ONE_LINE, left: 0, bottom: -FELLOWS_BELOW, visible: false });
  const workGroup = row({ flex: 1, align: "start" }, group(mapView, restGroup, fellowsTxt), floorScroller);
  const preView = minePre();
  // Hidden at first, unlike workGroup; updateAllTime() in the view switches both together.
  const closedGroup = column({ flex: 1, justify: "center", visible: false }, preView);

  const findBtn = smallPrimaryButton("mine_find");
  const ownBtn = smallButton("mine_mine");
  const listBtn = smallButton("mine4");
  const reportBtn = smallButton("mine_reports");
  return {
    root: page(
      { gap: spacing.xs, padding: [spacing.sm, 20] },
      glassPanel(
        { padding: [spacing.xs, spacing.sm] },
        row({ gap: spacing.sm }, mvpHead, group({ flex: 1 }, mvpGroup, noMvpTxt), rankBtn, shopBtn, helpBtn),
      ),
      row(openTxt, spacer(), rankTxt),
      workGroup,
      closedGroup,
      row({ justify: "between" }, findBtn, ownBtn, listBtn, reportBtn),
    ),
    parts: {
      mvpHead,
      mvpNameTxt,
      mvpGuildTxt,
      mvpScoreTxt,
      mvpGroup,
      noMvpTxt,
      rankBtn,
      shopBtn,
      helpBtn,
      openTxt,
      rankTxt,
      floorList,
      floorScroller,
      mapView,
      restTxt,
      quickBtn,
      restGroup,
      fellowsTxt,
      workGroup,
      preView,
      closedGroup,
      findBtn,
      ownBtn,
      listBtn,
      reportBtn,
    },
  };
});

/**
 * Derived from the skin, so a part added or renamed above reaches the view's types by itself.
 */
export type MineParts = PartsOf<typeof mineSkin>;
