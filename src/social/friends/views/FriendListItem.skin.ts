/*
 * Lays out the row about a person: the head, the texts beside it, the title and a column of
 * buttons. One layout serves friends and strangers alike, so it holds every button, and the row
 * classes choose which are visible. The head and texts form a touch group of their own, apart from
 * the buttons, so that a tap there can have its own meaning.
 */
import { CENTER, column, group, image, row, skin } from "@/engine";
import { titleView } from "@/widgets/names/BaseAppellView";
import { headView } from "@/widgets/names/BaseHeadView";
import {
  bodyText,
  caption,
  heading,
  highlightPlate,
  ONE_LINE,
  rowPlate,
  smallButton,
  smallPrimaryButton,
  spacing,
} from "@/widgets/theme";

const HEAD = 66;
/**
 * The place a title gets in the row. At a scale of 0.78, a title up to about 128 wide fits into
 * the 100.
 */
const TITLE = { width: 100, height: 40 };
/** Titles are wider than their place. */
const TITLE_SCALE = 0.78;
/** A long name's line runs on above the title. */
const TITLE_DROP = 10;
const LEFT = { ...ONE_LINE, textAlign: "left" } as const;
/**
 * One width for all four buttons, so the column looks even whichever of them are shown.
 */
const ACTION = { width: 84 };

export const friendItemSkin = skin("FriendListItem", () => {
  const head = headView({ size: HEAD });
  // The negative offsets let the mark stick out by 8 over the top left corner of the head.
  const relationImg = image({ left: -8, top: -8, width: 28, height: 28 });
  const nameTxt = heading({ ...LEFT, maxWidth: 130 });
  const onlineImg = image({ width: 12, height: 12 });
  const onlineTxt = caption();
  const capTxt = bodyText({ ...LEFT, maxWidth: 140 });
  const favorTxt = caption({ ...LEFT, maxWidth: 100 });
  const familyTxt = caption({ ...LEFT, maxWidth: 230 });
  const appellView = titleView({ ...CENTER, verticalCenter: TITLE_DROP, scaleX: TITLE_SCALE, scaleY: TITLE_SCALE });
  // A touch on the gaps between the texts counts for the group instead of passing through it.
  const touchGroup = row(
    { flex: 1, gap: spacing.md, touchThrough: false },
    group({ width: HEAD, height: HEAD }, head, relationImg),
    column(
      { flex: 1, gap: 2 },
      row({ gap: spacing.xs }, nameTxt, onlineImg, onlineTxt),
      row(capTxt),
      row({ gap: spacing.sm }, favorTxt, familyTxt),
    ),
  );
  const addBtn = smallPrimaryButton("friend_add", ACTION);
  const giftBtn = smallPrimaryButton("friend_gift", ACTION);
  const flowerBtn = smallButton("friend_flower", ACTION);
  const funBtn = smallButton("friend_more", ACTION);
  const titleGroup = group(TITLE, appellView);
  const mainGroup = rowPlate(
    { gap: spacing.sm },
    touchGroup,
    titleGroup,
    column({ gap: spacing.xs }, addBtn, giftBtn, flowerBtn, funBtn),
  );
  return {
    root: mainGroup,
    parts: {
      mainGroup,
      touchGroup,
      head,
      relationImg,
      nameTxt,
      onlineImg,
      onlineTxt,
      capTxt,
      favorTxt,
      familyTxt,
      titleGroup,
      appellView,
      addBtn,
      giftBtn,
      flowerBtn,
      funBtn,
    },
    states: { spouse: [highlightPlate(mainGroup)] },
  };
});
