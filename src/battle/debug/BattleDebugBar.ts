/*
 * Lets a tester edit the attributes of both sides, pick skills and line up companions, then start
 * a fight with them. initData enters the bench, which swaps the player's own data and skills for
 * the bench's. Edits stay in the text boxes until saveRows copies them into the object they came
 * from, which happens when other rows are shown and when the fight starts. startFight then hands
 * the picked skills to the bench's AI and the foe's attributes to the selected foe.
 */
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { isAttrKey } from "@/core/attributes/attributeKeys";
import type { SkillTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BarView } from "@/core/ui/views/BarView";
import type { PartsOf } from "@/engine";
import { BattleData } from "../records/BattleData";
import { SkillType } from "../records/SkillType";
import { skillFamily } from "../records/skillTables";
import { BattleDebugAttrItem } from "./BattleDebugAttrItem";
import { battleDebugSkin } from "./BattleDebugBar.skin";
import { BattleDebugData, benchCompanionsSlot } from "./BattleDebugData";

const SKILL_COLUMNS = ["cd", "atkcount", "damagep1", "damagep2", "damagep3"] as const;

/** Turns the running map into a test bench, for as long as it is open. */
export class BattleDebugBar extends BarView<PartsOf<typeof battleDebugSkin>> {
  /** What the player's foe gets when the test fight starts. */
  private readonly bossData = BattleData.of({ hp: BattleDebugData.def_hp });
  /** The picked skills by id. They are copies, so that edits never reach the tables. */
  private readonly skills = new Map<number, SkillTemp>();
  /**
   * Writes the shown rows back to the object they came from. It is undefined until the first rows
   * are shown.
   */
  private saveRows: (() => void) | undefined;
  /** The slots whose companions fight on the bench. */
  private readonly linedUp = new Set<number>();

  constructor() {
    super("BattleDebugBar", battleDebugSkin);
    // BattleDebugData.exit returns at once while no bench runs, so this may be registered before
    // initData has entered it.
    this.own(() => this.exitBattleDebug());
  }

  enterBattleDebug(): void {
    BattleDebugData.enter();
  }

  exitBattleDebug(): void {
    BattleDebugData.exit();
  }

  updateShikigamiName(): void {
    for (const [index, button] of this.parts.shikiBtns.entries()) {
      const slot = index + 1;
      // Gives false for a slot that is not lined up and undefined without a companion feature. The
      // || below turns both, and an empty name, into the numbered place label.
      const name = this.linedUp.has(slot) && benchCompanionsSlot.get()?.nameOf(slot);
      button.label = name || Language.getString("battleDebug_place", slot);
    }
  }

  protected override initEvent(): void {
    for (const [index, button] of this.parts.shikiBtns.entries())
      this.onTap(button, () => this.toggleCompanion(index + 1));
    const { roleBtn, bossBtn, editTempBtn, startBtn, closeBtn, muitDamBtn, skillList } = this.parts;
    this.onTap(roleBtn, () => this.editAttributes(App.player.playerBattleVo.attr));
    this.onTap(bossBtn, () => this.editAttributes(this.bossData));
    this.onTap(editTempBtn, () => this.editSkill(skillList.selectedItem));
    this.onTap(startBtn, this.startFight);
    this.onTap(closeBtn, this.dispose);
    skillList.on("itemTap", () => this.editSkill(skillList.selectedItem));
    muitDamBtn.on("change", () => {
      // The flag is static and so holds beyond this bar. BattleDebugData.exit sets it to true,
      // whatever was chosen here.
      StaticData.DAMAGE_MULT = muitDamBtn.selected;
    });
  }

  protected override initData(): void {
    this.enterBattleDebug();
    this.updateShikigamiName();
    // The step below compares each row with the one before it, so it relies on a skill's levels
    // standing side by side, lowest first. Rows of families 7, 7, 8 keep the first 7 and the 8.
    const rows = TemplateManager.getRows("skilltemp").filter(({ mtype }) => mtype !== SkillType.Boss);
    // The lowest level of each skill.
    this.parts.skillList.items = rows.filter(
      ({ id }, index) => skillFamily(id) !== skillFamily(rows[index - 1]?.id ?? 0),
    );
    this.parts.muitDamBtn.selected = StaticData.DAMAGE_MULT;
  }

  private toggleCompanion(slot: number): void {
    // delete answers true for a slot that was lined up, so that tap only takes it out. Otherwise
    // the slot joins, provided that a companion stands in it; a tap on an empty slot changes
    // nothing.
    if (!this.linedUp.delete(slot) && benchCompanionsSlot.get()?.nameOf(slot)) this.linedUp.add(slot);
    benchCompanionsSlot.get()?.lineUp(this.linedUp);
    this.updateShikigamiName();
  }

  private editAttributes(data: BattleData): void {
    // The rows write into baseAttr itself. For the player that is the bench's own data, while the
    // foe's values wait in bossData until startFight.
    this.showRows(data.baseAttr, Object.keys(AttributeUtil.ATTR_NAME).filter(isAttrKey));
    this.parts.skillList.visible = false;
  }

  /** Picks the skill for the fight, and shows its columns. */
  private editSkill(row: SkillTemp | undefined): void {
    // A skill opened before comes back as its stored copy, with the earlier edits. Opening one is
    // enough to pick it, even if no value is changed.
    const temp = row && (this.skills.get(row.id) ?? { ...row });
    if (temp) this.skills.set(temp.id, temp);
    this.showRows(temp ?? {}, temp ? SKILL_COLUMNS : []);
    this.parts.skillList.visible = true;
  }

  private showRows<Key extends string>(values: { [Name in Key]?: number }, keys: readonly Key[]): void {
    const { rows, editor } = this.parts;
    // Has to come before the old rows are disposed and before saveRows is replaced, or the edits
    // still in the boxes would be lost.
    this.saveRows?.();
    rows.disposeChildren();
    const items = keys.map((key) => ({ key, item: new BattleDebugAttrItem().setAttrData(key, values[key] ?? 0) }));
    for (const { item } of items) rows.addChild(item);
    // The closure keeps its own items and target, so a later save reaches the right object even
    // after the tester has turned to another one.
    this.saveRows = () => {
      // Text that does not read as a number is skipped, and the old value stays. A key that had no
      // value was shown as 0 and is saved as 0.
      for (const { key, item } of items) if (typeof item.attrValue === "number") values[key] = item.attrValue;
    };
    editor.set({ visible: true, scrollV: 0 });
  }

  private startFight(): void {
    // Brings in the rows still on screen; takeTemp below computes from the copies that this
    // updates.
    this.saveRows?.();
    this.parts.editor.visible = false;
    BattleDebugData.BEGIN_BATTLE = true;
    // Empties the AI first, so that a second start does not keep records from the one before.
    BattleDebugData.nSkillAi?.resetSkills();
    for (const temp of this.skills.values()) BattleDebugData.nSkillAi?.takeTemp(temp);
    DispatcherManager.dispatch(GEvent.SKILL_SVO_UPDATE);

    // A foe whose life the server keeps is not the tester's to change.
    const foe = App.player.playerHandler.selectedFoe;
    if (!foe || foe.isSyn) return;
    foe.data.attr = BattleData.of(this.bossData.baseAttr);
    foe.updateHp();
  }
}
