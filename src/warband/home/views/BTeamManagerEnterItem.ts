/*
 * Draws one numbered place of the isle and opens it on a tap. The number alone decides the look:
 * it picks the pictures, and through hubEntries the switch, the red dot and the goods. A number
 * without an entry is an unbuilt place, which stays dim and nameless and answers with a tip. The
 * skin fixes what never changes, while updateView works out lock, tint, dot and grade anew
 * whenever an event of the place arrives.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, column, group, image, type PartsOf, skin } from "@/engine";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { moneyView } from "@/widgets/frame/MoneyGroup";
import { caption, lock, outlinedText, pill, redDot } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { HUB_BEAST, hubEntries, isPlaceDue } from "../hubEntries";

const PICTURE = 132;
const DARK = 0x777777;
const PRESSED = 0.98;
const BEAST = { x: 90, y: 138, scaleX: 0.5, scaleY: 0.5, includeInLayout: false } as const;
/** Still being built: a sight in the distance, without a name. */
const UNBUILT = { alpha: 0.5, zoom: 0.6 } as const;

const enterSkin = (type: number) =>
  skin("BTeamManagerEnterItem", () => {
    const glow = loopingEffect({ key: `btm_enter${type}`, ...CENTER });
    const picture = image(`battleteam_json.btm_place${type}_png`, { width: PICTURE, height: PICTURE, ...CENTER });
    const beast = type === HUB_BEAST ? new FigureView().set(BEAST) : undefined;
    const lockImg = lock({ ...CENTER });
    const dot = redDot({ right: 10, top: 10, visible: false });
    const gradeTxt = caption();
    const grade = pill(gradeTxt);
    const goodsView = moneyView({ visible: false, touchChildren: false });
    // The table holds 2, 3 and 4, so place 1, for example, gets the faint, smaller stage and no
    // title.
    const isBuilt = type in hubEntries;
    const stage = group(
      { width: 180, height: 150, ...(isBuilt ? {} : UNBUILT) },
      glow,
      picture,
      ...(beast ? [beast] : []),
      lockImg,
      dot,
    );
    const root = column(
      { align: "center", gap: 2, touchThrough: false },
      stage,
      ...(isBuilt ? [outlinedText(`btm_place${type}`, { size: 22, bold: true })] : []),
      grade,
      goodsView,
    );
    return { root, parts: { picture, beast, lockImg, dot, grade, gradeTxt, goodsView } };
  });

/** A place of the band's isle, by its number. */
export class BTeamManagerEnterItem extends BaseUI<PartsOf<ReturnType<typeof enterSkin>>> {
  constructor(private readonly type: number) {
    super("BTeamManagerEnterItem", enterSkin(type));
  }

  protected override initEvent(): void {
    const entry = hubEntries[this.type];
    this.onTap(this, () => {
      if (!entry) showTip("public032");
      else if (SwitchHelps.isopen(entry.switchId)) entry.open();
    });
    actAsButton(this, { zoom: PRESSED });
    // The lock depends on the switches and the dot on its own sources, so both sets of events are
    // needed beside the band's. An unbuilt place has no entry and adds none.
    this.refreshOn([GEvent.MY_BT_INFO_UPDATE, ...GATE_EVENTS, ...(entry?.dot.events ?? [])], this.updateView);
  }

  protected override initData(): void {
    const { goods } = hubEntries[this.type] ?? {};
    // The count is bound to its goods once; later updates only show or hide it.
    if (goods) this.parts.goodsView.follow(goods);
    this.updateView();
  }

  private updateView(): void {
    const { picture, beast, lockImg, dot, grade, gradeTxt, goodsView } = this.parts;
    const entry = hubEntries[this.type];
    // An unbuilt place does not count as locked: it gets neither the lock nor the dark tint.
    const isLocked = entry !== undefined && !SwitchHelps.isopen(entry.switchId, false);
    lockImg.visible = isLocked;
    picture.tint = isLocked ? DARK : 0xffffff;
    // The beast itself stands for its lair, in the skin that it wears.
    picture.visible = isLocked || !beast;
    beast?.set({ visible: !isLocked }).updatePart(App.bt.getEudemonUseSkinUrl());
    dot.visible = entry !== undefined && isPlaceDue(entry);
    goodsView.visible = !isLocked && entry?.goods !== undefined;
    // A missing grade counts as 0, which hides the pill. Only the beast's place can show it, and
    // only when unlocked.
    const beastGrade = App.bt.btEudemonDataInfo.grade ?? 0;
    grade.visible = this.type === HUB_BEAST && !isLocked && beastGrade > 0;
    gradeTxt.text = Language.getString("revivie9", beastGrade);
  }
}
