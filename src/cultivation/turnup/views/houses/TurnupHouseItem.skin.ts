import { column, group, image, row, skin } from "@/engine";
import { smallEffectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { banner, colors, lock, ONE_LINE, outlinedText, redDot, textSizes, textStyles } from "@/widgets/theme";

export const BUILDING = { width: 200, height: 190 } as const;

export const houseItemSkin = skin("TurnupHouseItem", () => {
  const buildImg = image(BUILDING);
  const hotGroup = group({ ...BUILDING, touchThrough: false }, buildImg);
  const nameLab = outlinedText(ONE_LINE);
  const timeLab = countdown("turnup_house_time", textStyles.outlined);
  const getBtn = smallEffectButton();
  const fightLab = outlinedText({ ...ONE_LINE, textColor: colors.gain, size: textSizes.tiny });
  const lockLab = outlinedText({ textAlign: "center", width: BUILDING.width });
  const lockGroup = column({ horizontalCenter: 0, y: 70, align: "center", width: BUILDING.width }, lock(), lockLab);
  const dot = redDot({ right: 24, top: 20 });
  const foot = column(
    { horizontalCenter: 0, y: 150, gap: 2, align: "center", width: BUILDING.width },
    row(banner({ padding: [0, 24], height: 30 }, nameLab)),
    getBtn,
    timeLab,
    fightLab,
  );
  return {
    root: group({ width: BUILDING.width, height: 260 }, hotGroup, foot, lockGroup, dot),
    parts: { buildImg, hotGroup, nameLab, timeLab, getBtn, fightLab, lockLab, lockGroup, dot },
  };
});
