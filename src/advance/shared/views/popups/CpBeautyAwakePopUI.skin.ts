/*
 * Lays out the awakening pop-up: the card as it is beside the card after the next awakening, then
 * the gain in power and attributes, the rewards, and the cost with its button. Sections that come
 * and go together are wrapped in one group, so the pop-up's class can switch each with a single
 * flag.
 */
import { CENTER, column, group, list, row, skin } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import {
  arrowRight,
  footer,
  hint,
  insetPanel,
  primaryButton,
  sectionHeading,
  spacing,
  stamp,
  starRow,
  textSizes,
} from "@/widgets/theme";
import { awakeMoons } from "../parts/AwakeMoons";
import { AwakeNeedItem } from "../parts/AwakeNeedItem";

const STARS = 5;
const MOON_SCALE = 1.5;
const REWARD = 56;
/** Large enough to shine out from behind the card. */
const LIGHT = { horizontalCenter: 0, verticalCenter: 8, scaleX: 1.8, scaleY: 1.8 };

/** A card with all its stars, which give way to a moon for each time that it has awakened. */
function awakeCard(light?: string) {
  const icon = iconView({ ...CENTER, width: 102, height: 136 });
  // The light comes before the icon among the children, so it is drawn beneath it.
  const place = group({ alignSelf: "center" }, loopingEffect({ ...LIGHT, key: light }), icon);
  // Value equals maximum, so all five stars are lit. The pop-up never changes the number; it only
  // shows or hides the row.
  const stars = starRow({ alignSelf: "center", maximum: STARS, value: STARS, scaleX: 0.7, scaleY: 0.7 });
  const moons = awakeMoons({ alignSelf: "center", scaleX: MOON_SCALE, scaleY: MOON_SCALE });
  // The icon, stars and moons are returned beside the view because the pop-up sets them one by
  // one, while the view serves to hide the card as a whole.
  return { icon, stars, moons, view: column({ gap: spacing.sm }, place, stars, moons) };
}

export const awakePopSkin = skin("CpBeautyAwakePopUI", () => {
  const nameLab = qualityLabel({ size: textSizes.large, textAlign: "center" });
  // Only the second card, the one after awakening, is given a light.
  const [nowCard, nextCard] = [awakeCard(), awakeCard(EffectData.CK_JINKA)];
  const arrowImg = arrowRight();
  const power = centredPower({ alignSelf: "center" });
  const attrs = attrComparison();
  const rewards = rewardStrip({ size: REWARD });
  const rewardGroup = column({ gap: spacing.xs }, sectionHeading("fightingwin006"), rewards);
  const needList = list({ renderer: AwakeNeedItem, gap: spacing.xs });
  const awakeBtn = primaryButton("fetter1");
  const noteLab = hint({ textAlign: "center" });
  // Needs, note and button share this group, so a card that can't awaken further loses all three
  // at once.
  const costGroup = column(
    { gap: spacing.sm },
    sectionHeading("advance_awake_cost"),
    needList,
    noteLab,
    footer(awakeBtn),
  );
  // Takes the place of the cost group once the last awakening is reached.
  const maxLab = stamp("public014", "jade", { alignSelf: "center" });
  const cards = row({ gap: spacing.xl, justify: "center" }, nowCard.view, arrowImg, nextCard.view);
  const frameGroup = popGroup("fetter1", nameLab, cards, power, insetPanel(attrs), rewardGroup, costGroup, maxLab);
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      nameLab,
      nowCard,
      nextCard,
      arrowImg,
      power,
      attrs,
      rewards,
      rewardGroup,
      costGroup,
      needList,
      noteLab,
      awakeBtn,
      maxLab,
    },
  };
});
