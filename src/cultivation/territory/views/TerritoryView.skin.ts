/*
 * Lays out the territory page and hands its movable parts to TerritoryView. A stage of fixed
 * height carries the land, its name, the leafing buttons and a side column; the panel below takes
 * the remaining room. Nothing here depends on the player's state: texts without a fixed key,
 * pictures and visibility are set by the view.
 */
import { CENTER, column, FILL, group, row, skin } from "@/engine";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { beckoningSeal } from "@/widgets/buttons/BeckoningSeal";
import { effectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { iconView } from "@/widgets/items/BaseIconView";
import { claimList } from "@/widgets/kit/ClaimList";
import { costLine } from "@/widgets/kit/CostLine";
import { nameGroup } from "@/widgets/names/nameGroups";
import { centredPower } from "@/widgets/numbers/FightView";
import { topSummary } from "@/widgets/rows/topSummary";
import {
  banner,
  heading,
  hint,
  nextButton,
  ONE_LINE,
  page,
  panel,
  previousButton,
  smallButton,
  spacing,
} from "@/widgets/theme";

const STAGE_HEIGHT = 380;
const SIDE = { right: 0, top: 0, gap: spacing.sm, align: "center" } as const;

export const territoryViewSkin = skin("TerritoryView", () => {
  const stepLab = heading(ONE_LINE);
  // The local name differs from the part's name because nameGroup is already the imported builder;
  // the view finds it as nameGroup.
  const nameGroup1 = nameGroup({ left: 0, top: 30 });
  const bones = new BonesDisplay().set({ includeInLayout: false });
  // A group without size serves as a mere point, 20 left of the centre and 50 below it. The land
  // hangs from that point and stays out of the layout, so models of different size do not shift
  // the stage.
  const figure = group({ horizontalCenter: -20, verticalCenter: 50, width: 0, height: 0 }, bones);
  const preGradeBtn = previousButton({ left: 90, bottom: 0 });
  const nextGradeBtn = nextButton({ right: 90, bottom: 0 });
  const skillIcon = iconView({ width: 72, height: 72 });
  const skillLab = hint(ONE_LINE);
  const playBtn = smallButton("territory_play");
  const attrBtn = smallButton("territory1");
  const showBtn = smallButton("personalize_show");
  const illBtn = smallButton("advance_wear", { left: 0, bottom: 40 });
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  const riseSeal = beckoningSeal({ horizontalCenter: -20, bottom: 64 });
  const taskList = claimList();
  const cost = costLine();
  const riseBtn = effectButton("territory_rise");
  // Shares one area of the panel with tasks and topGroup. They overlap there, so the view must
  // show tasks and this column by turns.
  const riseGroup = column({ ...CENTER, gap: spacing.md, align: "center" }, hint("territory_ready"), cost, riseBtn);
  const { topAttrs, topGroup } = topSummary("devour18");
  const tasks = column(FILL, taskList);
  return {
    root: page(
      { gap: spacing.sm },
      group(
        { height: STAGE_HEIGHT },
        figure,
        row({ horizontalCenter: 0, top: 0 }, banner(stepLab)),
        nameGroup1,
        preGradeBtn,
        nextGradeBtn,
        illBtn,
        riseSeal,
        column(SIDE, skillIcon, skillLab, playBtn, attrBtn, showBtn),
        power,
      ),
      panel({ flex: 1 }, group({ flex: 1 }, tasks, riseGroup, topGroup)),
    ),
    parts: {
      stepLab,
      nameGroup: nameGroup1,
      bones,
      preGradeBtn,
      nextGradeBtn,
      skillIcon,
      skillLab,
      playBtn,
      attrBtn,
      showBtn,
      illBtn,
      power,
      taskList,
      tasks,
      cost,
      riseBtn,
      riseSeal,
      riseGroup,
      topAttrs,
      topGroup,
    },
  };
});
