/*
 * Builds the fixed layout of one house: the building as tap area, the essence icon over its roof,
 * the row of fighters, a foot with name, button, countdown and bonus, and the lock on top. Nothing
 * here depends on the state of a house; the view that uses the skin sets pictures, texts and
 * visibility through the parts. The two exported sizes tie layout and animation together.
 */
import { IconManager } from "@/core/resources/IconManager";
import { column, group, image, list, row, skin } from "@/engine";
import { smallEffectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { colors, lock, ONE_LINE, outlinedText, pill, redDot, textSizes, textStyles } from "@/widgets/theme";
import { TurnupGoods } from "../../protocol";
import { StationedItem } from "./StationedItem";

/**
 * The foot, the lock column and the root take their width from here too, so that everything stays
 * centred on the building.
 */
export const BUILDING = { width: 200, height: 190 } as const;
/** Where the yield begins to rise from the roof. */
export const BUBBLE = { x: 87, y: 80 } as const;

/** What is collected, on the rim of its button. */
const STOCK = { left: -12, verticalCenter: 0, width: 32, height: 32 } as const;

export const houseItemSkin = skin("TurnupHouseItem", () => {
  const buildImg = image(BUILDING);
  // With touchThrough off, the whole 200 by 190 box takes the tap, not just the picture in it.
  const hotGroup = group({ ...BUILDING, touchThrough: false }, buildImg);
  // It is drawn above the building, so touch is switched off to let taps on it reach hotGroup. The
  // animation puts it back to BUBBLE.y after each rise, which is why that position is shared.
  const bubble = image(IconManager.getGoodsSmallIconSrc(TurnupGoods.essence), {
    ...BUBBLE,
    width: 26,
    height: 26,
    touchEnabled: false,
  });
  const fightList = list({ renderer: StationedItem, horizontal: true, gap: 2 });
  const fightGroup = pill({ padding: [3, 8] }, fightList);
  const nameLab = outlinedText(ONE_LINE);
  const timeLab = countdown("turnup_house_time", textStyles.outlined);
  const getBtn = smallEffectButton();
  // The icon is a child of the button's own mainGroup, so it moves and hides together with the
  // button.
  getBtn.parts.mainGroup.addChild(image({ ...STOCK, source: IconManager.getGoodsSmallIconSrc(TurnupGoods.essence) }));
  const fightLab = outlinedText({ ...ONE_LINE, textColor: colors.gain, size: textSizes.tiny });
  const lockLab = outlinedText({ textAlign: "center", width: BUILDING.width });
  const lockGroup = column({ horizontalCenter: 0, y: 70, align: "center", width: BUILDING.width }, lock(), lockLab);
  const dot = redDot({ right: -6, top: -8 });
  const foot = column(
    { horizontalCenter: 0, y: 148, gap: 6, align: "center", width: BUILDING.width },
    group({ touchEnabled: false }, pill({ padding: [0, 14], height: 26 }, nameLab), dot),
    getBtn,
    timeLab,
    fightLab,
  );
  return {
    root: group(
      { width: BUILDING.width, height: 260 },
      hotGroup,
      bubble,
      row({ horizontalCenter: 0, y: 106, touchEnabled: false, touchChildren: false }, fightGroup),
      foot,
      lockGroup,
    ),
    parts: {
      buildImg,
      bubble,
      fightList,
      fightGroup,
      hotGroup,
      nameLab,
      timeLab,
      getBtn,
      fightLab,
      lockLab,
      lockGroup,
      dot,
    },
  };
});
