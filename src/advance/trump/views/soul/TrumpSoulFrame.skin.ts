/*
 * Lays out the page of the treasure souls from top to bottom: a stage with the chosen soul, a
 * panel that compares attributes, a footer and a row of cards to choose from. `partGroup` is empty
 * here and is filled by the frame for each soul, while the list builds its cards with
 * `TrumpSoulListItem`.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import { CARD_CELL } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { CENTER, group, list, scroller, skin, tiles } from "@/engine";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import {
  footer,
  glow,
  goldPanel,
  page,
  primaryButton,
  roundButton,
  secondaryButton,
  spacing,
  stamp,
  textSizes,
} from "@/widgets/theme";
import { TrumpSoulListItem } from "./TrumpSoulListItem";

export const trumpSoulSkin = skin("TrumpSoulFrame", () => {
  const nameLab = qualityLabel({ size: textSizes.large, wordWrap: false, horizontalCenter: 0, top: 0 });
  const soulImg = iconView({ ...CENTER, width: 168, height: 224 });
  // The gap of 210 is wider than the soul's picture of 168, and both are centred, so the two
  // columns stand beside the picture with 21 to spare on each side.
  const partGroup = tiles({ ...CENTER, columns: 2, gap: 210, lineGap: 40 });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs", { left: 0, top: 0 });
  const power = centredPower({ horizontalCenter: 0, bottom: -8 });
  // Later children are drawn over earlier ones, so the glow comes first and lies behind the soul.
  const stage = group({ flex: 1 }, glow(CENTER), soulImg, partGroup, nameLab, attrBtn, power);
  const attrs = attrComparison();
  const upBtn = secondaryButton("soul_raise");
  const onekeyBtn = primaryButton("soul_auto");
  // It shares the footer with the two buttons; the frame shows either them or this stamp.
  const maxImg = stamp("public014", "jade");
  const soulList = list({ renderer: TrumpSoulListItem, horizontal: true, requireSelection: true, gap: spacing.md });
  const souls = scroller({ height: CARD_CELL.height }, soulList);
  const frameGroup = fullFrame(
    "trump_place_soul",
    page({ gap: spacing.sm }, stage, goldPanel(attrs), footer(upBtn, onekeyBtn, maxImg), souls),
  );
  return {
    root: frameGroup,
    parts: { frameGroup, nameLab, soulImg, partGroup, attrBtn, power, attrs, upBtn, onekeyBtn, maxImg, soulList },
  };
});
