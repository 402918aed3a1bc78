/*
 * Lays out the equipment page from top to bottom: the list of pieces, a stage with the chosen
 * piece enlarged, three magic slots, the attributes now and at the next grade, the star of the
 * set, and the cost with its button. Texts that depend on the player are left empty here and
 * filled by the view through the parts.
 */
import { column, group, image, list, type PartsOf, row, skin } from "@/engine";
import { costLine } from "@/widgets/kit/CostLine";
import { centredPower } from "@/widgets/numbers/FightView";
import {
  bodyText,
  caption,
  footer,
  glow,
  heading,
  insetPanel,
  ONE_LINE,
  outlinedText,
  page,
  pedestal,
  primaryButton,
  smallButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { FairyRoadBodyEquipItem } from "./FairyRoadBodyEquipItem";

/**
 * Scale of the chosen piece on the stage, which uses the same item class as the list.
 */
const LARGE = 1.5;
const MAGIC = { width: 92, height: 92 } as const;

/** A magic slot: a picture, and what it holds or wants. */
function magicSlot(index: number) {
  const picture = image({ horizontalCenter: 0, top: 0, width: 64, height: 64 });
  // Reaches 14 beyond the button on both sides, which gives the text 120 of width on a button of
  // 92.
  const label = outlinedText({ left: -14, right: -14, top: 66, textAlign: "center" });
  const mark = image({ right: 8, top: -4 });
  const button = group({ ...MAGIC, touchThrough: false, name: `magicBtn_${index + 1}` }, picture, label, mark);
  return { button, picture, label, mark };
}

export const bodyEquipSkin = skin("FairyRoadBodyEquip", () => {
  const power = centredPower({ horizontalCenter: 0, top: 0 });
  // Stands outside the list, so its data is set by the view, and unlock is fixed here instead of
  // following a grade.
  const selectedItem = new FairyRoadBodyEquipItem().set({
    horizontalCenter: 0,
    verticalCenter: 8,
    scaleX: LARGE,
    scaleY: LARGE,
    unlock: true,
    name: "selectedItem",
  });
  const nameTxt = heading({ ...ONE_LINE, horizontalCenter: 0, bottom: 4 });
  const attrBtn = smallButton("fairyroad14", { right: 0, top: 0 });
  const stage = group(
    { height: 236 },
    glow({ horizontalCenter: 0, verticalCenter: 8, width: 300, height: 300 }),
    pedestal({ horizontalCenter: 0, bottom: 26, width: 210, height: 64 }),
    power,
    selectedItem,
    nameTxt,
    attrBtn,
  );
  // The position in this array is the slot number that the view uses for drawing and enchanting;
  // the names count from one, so slot 0 is magicBtn_1.
  const magicSlots = [0, 1, 2].map(magicSlot);
  // A selection is required because the rest of the page describes the selected piece.
  const itemList = list({
    renderer: FairyRoadBodyEquipItem,
    horizontal: true,
    requireSelection: true,
    useVirtualLayout: false,
    gap: spacing.sm,
  });
  const [currTxt, nextTxt] = [caption(), caption()];
  const attrs = insetPanel(
    row(
      { gap: spacing.md, align: "start" },
      column({ flex: 1, gap: spacing.xs }, heading("imm37"), currTxt),
      column({ flex: 1, gap: spacing.xs }, heading("knight28"), nextTxt),
    ),
  );
  // Has no label yet, because its text contains the star grade and is set on each update.
  const skillBtn = smallButton();
  const starTxt = bodyText({ ...ONE_LINE, textAlign: "left" });
  const starDescTxt = caption();
  const star = insetPanel(
    { gap: spacing.xs },
    row({ gap: spacing.sm }, column({ flex: 1, gap: 2 }, starTxt, starDescTxt), skillBtn),
  );
  const costView = costLine();
  const upstepBtn = primaryButton("public088");
  // Takes the place of cost and button at the highest grade. The column around them has a fixed
  // height, so the swap does not move the page.
  const maxImg = stamp("devour18", "jade", { alignSelf: "center" });
  return {
    root: page(
      { gap: spacing.sm },
      row({ justify: "center" }, itemList),
      stage,
      row({ justify: "between", padding: spacing.lg }, ...magicSlots.map(({ button }) => button)),
      attrs,
      star,
      column({ height: 92, gap: spacing.xs, justify: "center" }, costView, footer(upstepBtn), maxImg),
    ),
    parts: {
      power,
      selectedItem,
      nameTxt,
      attrBtn,
      magicSlots,
      itemList,
      currTxt,
      nextTxt,
      skillBtn,
      starTxt,
      starDescTxt,
      costView,
      upstepBtn,
      maxImg,
    },
  };
});

export type BodyEquipParts = PartsOf<typeof bodyEquipSkin>;
