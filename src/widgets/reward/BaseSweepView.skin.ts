import { CENTER, column, type DisplayObject, group, image, row, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { headView } from "../names/BaseHeadView";
import { caption, figure, ONE_LINE, spacing, valueText } from "../theme";
import { showBand } from "./showBand";

const HEAD = 96;

function side(heads: DisplayObject[], ...lines: DisplayObject[]) {
  return column({ width: 190, gap: spacing.xs }, group({ width: HEAD, height: HEAD }, ...heads), ...lines);
}

export const baseSweepViewSkin = skin("BaseSweepView", () => {
  const myHead = headView({ size: HEAD });
  const myNameLab = valueText(ONE_LINE);
  const myCapLab = figure({ ...ONE_LINE, size: 22 });
  const foeHead = headView({ size: HEAD });
  const bossHead = iconView({ width: HEAD, height: HEAD });
  const nameLab = valueText(ONE_LINE);
  const capLab = caption({ ...ONE_LINE, size: 22, bold: true });
  const myInfoGroup = side([myHead], myNameLab, myCapLab);
  const defaultInfoGroup = side([foeHead, bossHead], nameLab, capLab);
  const versusImg = image("kit_json.kit_versus_png");
  const knockOutImg = image("kit_json.kit_knock_out_png", { ...CENTER, verticalCenter: -6, visible: false });
  const duel = row(
    { justify: "center", padding: [spacing.md, 0] },
    group(myInfoGroup),
    versusImg,
    group(defaultInfoGroup, knockOutImg),
  );
  const { root, parts } = showBand("kit_json.kit_sweep_title_png", duel);
  const mine = { myInfoGroup, myHead, myNameLab, myCapLab };
  const foes = { defaultInfoGroup, foeHead, bossHead, nameLab, capLab };
  return { root, parts: { ...parts, ...mine, ...foes, knockOutImg } };
});
