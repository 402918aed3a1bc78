/*
 * Lays out the pop-up for a worn piece: head, base and upgrade attributes, suit collection with
 * skill, and the paying row. Headings made without a text key are filled by `LuohouUpGradePop`.
 */
import { column, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { costLine } from "@/widgets/kit/CostLine";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import { bodyText, caption, footer, heading, insetPanel, primaryButton, spacing } from "@/widgets/theme";
import { pieceHead } from "../../views/pieceHead";
import { LuohouEquipProItem } from "./LuohouEquipProItem";

const SMALL = { size: 18 };

export const upgradePopSkin = skin("LuohouUpGradePop", () => {
  const head = pieceHead();
  const baseTxt = caption();
  const attrs = attrComparison();
  const upgradeGroup = column({ gap: spacing.xs }, heading("godsuit82", SMALL), attrs);
  const [suitTitle, skillTitle] = [heading(SMALL), heading(SMALL)];
  const members = tileList({ renderer: LuohouEquipProItem, columns: 2, lineGap: 2 });
  const skillTxt = caption();
  const cost = costLine();
  const upBtn = primaryButton("store001");
  const maxTxt = bodyText("public014");
  // Price, button and top-grade text hang under one node, so that `LuohouUpStepTips` can hide them
  // together.
  const actions = column({ gap: spacing.sm }, cost, footer(upBtn, maxTxt));
  const frameGroup = popGroup(
    undefined,
    head.root,
    insetPanel(heading("role3", SMALL), baseTxt, upgradeGroup),
    insetPanel(suitTitle, members, skillTitle, skillTxt),
    actions,
  );
  const sections = { baseTxt, attrs, upgradeGroup, suitTitle, members, skillTitle, skillTxt };
  // The head's parts are spread in flat because `fillPieceHead` takes the whole parts object and
  // `showPiece` writes to `gradeTxt`, which comes from the head.
  return { root: frameGroup, parts: { ...head.parts, ...sections, frameGroup, actions, cost, upBtn, maxTxt } };
});
