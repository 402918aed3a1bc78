/*
 * Lays out the pop-up of the gift packs: a picture with the figure of a card and its name, a row
 * of tiers, a row of packs, a line of text and the button. It holds no logic; the pop-up class
 * fills the parts returned here.
 */
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { CENTER, group, image, list, skin } from "@/engine";
import { wideEffectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { popGroup } from "@/widgets/frame/PopGroup";
import { nameGroup } from "@/widgets/names/nameGroups";
import { caption, spacing } from "@/widgets/theme";
import { FirstCPop2AwardItem, FirstCPop2BtnItem } from "./firstChargeRows";

/**
 * The group and the picture in it share this size, so they must change together.
 */
const STAGE = { width: 456, height: 268 } as const;

export const firstChargePop2Skin = skin("FirstChargePop2", () => {
  const figure = cardFigure({ x: 94, y: 0, scaleX: 0.9, scaleY: 0.9 });
  const namePlate = nameGroup({ x: 396, y: 60 });
  const stage = group(
    STAGE,
    image("firstcharge2_json.fc2_stage_png", STAGE),
    figure,
    image("firstcharge2_json.fc2_slogan_png", { left: spacing.md, top: spacing.md }),
    namePlate,
  );
  // A tier should stay selected, since the packs, text and button below are those of the selected
  // one.
  const btnList = list({
    renderer: FirstCPop2BtnItem,
    horizontal: true,
    requireSelection: true,
    gap: spacing.sm,
    alignSelf: "center",
  });
  const awardList = list({ renderer: FirstCPop2AwardItem, horizontal: true, gap: spacing.md, alignSelf: "center" });
  const descTxt = caption({ textAlign: "center" });
  const getBtn = wideEffectButton(CENTER);
  const frameGroup = popGroup(
    "first_charge_title",
    { width: 504, gap: spacing.md, padding: [spacing.md, 24] },
    stage,
    btnList,
    awardList,
    descTxt,
    group({ height: 56 }, getBtn),
  );
  // Only these parts can be reached from the view; the picture and the slogan stay as they are.
  return { root: frameGroup, parts: { frameGroup, figure, namePlate, btnList, awardList, descTxt, getBtn } };
});
