/*
 * Builds the layout of an event camp's page under the id it is given: the stage with the title on
 * top, then the prize and the entry. The parts of stage, foot and VIP note are merged into one set
 * for the view.
 */
import { column, FILL, skin } from "@/engine";
import { campFoot, vipNote } from "@/pve/modes/floors/campFoot";
import { campStage } from "@/pve/modes/floors/campStage";
import { spacing, title } from "@/widgets/theme";

export const editionCampSkin = (id: string) =>
  skin(id, () => {
    const titleLab = title({ horizontalCenter: 0, top: 0, wordWrap: false });
    const stage = campStage("edition_camp_box", titleLab);
    const vip = vipNote();
    const { prize, entry, parts } = campFoot("challenge55", vip.vipGroup);
    const root = column({ ...FILL, padding: [spacing.md, spacing.lg], gap: spacing.sm }, stage.scene, prize, entry);
    return { root, parts: { ...stage.parts, ...vip, ...parts, prize, titleLab } };
  });
