/*
 * Builds the layout of the equipment page: a stage with the figure between two columns of
 * equipment, then two rows for entries and a footer with two buttons. The slots come from the
 * equipment part table, while both entry rows start empty and are filled by the view. What the
 * view must reach later is handed over in the parts.
 */
import { GodForceEffect } from "@/advance/godforce/godForceArt";
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { legendWeaponItem } from "@/cultivation/legendWeapon/views/LegendWeaponGoodsItem";
import { OwnLand } from "@/cultivation/territory/views/OwnLand";
import { CENTER, column, group, row, skin } from "@/engine";
import { centredPower } from "@/widgets/numbers/FightView";
import { footer, glow, page, pedestal, primaryButton, secondaryButton, spacing } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { RoleEquipItem } from "./RoleEquipItem";

/**
 * Applies to the figure alone; the land under it keeps its own size.
 */
const FIGURE_SCALE = 0.9;
/** From the middle of the stage down to the figure's feet. */
const FEET = 120;

export const roleEquipSkin = skin("RoleEquipView", () => {
  const slots = GoodsSonTypeArray.EQUIP_TYPE_ARRAY.map((part) => new RoleEquipItem(part));
  // Splits the slots by index: 0, 2, 4 and so on go to the left column, 1, 3, 5 and so on to the
  // right. Reordering the part table therefore moves pieces across the stage.
  const side = (parity: number) => column({ justify: "evenly" }, ...slots.filter((_, index) => index % 2 === parity));
  const figure = new FigureView().set({ scaleX: FIGURE_SCALE, scaleY: FIGURE_SCALE });
  const land = new OwnLand();
  // Beside the piece that it outshines, which can still be tapped.
  const legendWeapon = legendWeaponItem({ left: 92, top: 10, scaleX: 0.75, scaleY: 0.75 });
  const power = centredPower({ horizontalCenter: 0, top: 0 });
  // Hints of the entries come up from below.
  const godForce = godForceAttrView({ eff: GodForceEffect.Bright, horizontalCenter: 0, top: 50 });
  // The group without size is a single point 120 below the middle of the stage. Land and figure
  // both hang from it, so they stay aligned at the feet whatever height the stage gets.
  const stage = group(
    { flex: 1 },
    glow(CENTER),
    frameBone(CENTER),
    pedestal({ horizontalCenter: 0, verticalCenter: FEET }),
    group({ horizontalCenter: 0, verticalCenter: FEET, width: 0, height: 0 }, land, figure),
    power,
    godForce,
    side(0).set({ left: 0, top: 0, bottom: 0 }),
    side(1).set({ right: 0, top: 0, bottom: 0 }),
    legendWeapon,
  );
  const entryRow = row({ justify: "evenly" });
  const bottomList = row({ justify: "center", gap: spacing.lg });
  const lockAttrBtn = secondaryButton("role_attributes");
  const wearBtn = primaryButton("role1");
  return {
    root: page({ gap: spacing.sm }, stage, entryRow, bottomList, footer(lockAttrBtn, wearBtn)),
    parts: { slots, legendWeapon, land, figure, power, godForce, entryRow, bottomList, lockAttrBtn, wearBtn },
  };
});
