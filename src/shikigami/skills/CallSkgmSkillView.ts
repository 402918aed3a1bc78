/*
 * Keeps one button for each summon skill that `App.skgmSkillai` has built and shows it while its
 * slot fights. The attribute event refreshes the buttons, and the heartbeat may cast for the
 * player. Taps and heartbeat both ask `checkSkgmCalling` first, so that no second summon is
 * started during another.
 */
import type { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import { namedSkillButton } from "@/battle/skills/bar/namedSkillButton";
import { SkillUtils } from "@/battle/skills/SkillUtils";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { CallSkgmSkillItem } from "./CallSkgmSkillItem";
import { callSkgmSkillSkin } from "./CallSkgmSkillView.skin";

/** The skill bar's buttons of the dark and the light companion. By the player's setting it also casts them. */
export class CallSkgmSkillView extends BaseUI<PartsOf<typeof callSkgmSkillSkin>> {
  /** By slot. */
  private readonly _itemDict = new Map<number, CallSkgmSkillItem>();

  constructor() {
    super("CallSkgmSkillView", callSkgmSkillSkin);
  }

  /**
   * A button is made when its slot first turns up and is then kept. A slot that leaves the fight
   * loses only the button's data, so its return binds no second tap handler.
   */
  updateSkillItems(): void {
    for (const [slot, skill] of App.skgmSkillai.callSvoDict) {
      const item = this._itemDict.get(slot) ?? this.addItem(slot, skill);
      item.data = App.companions.getFightingByType(slot) ? skill : undefined;
      // Its name comes and goes with it.
      if (item.parent) item.parent.visible = item.visible;
    }
    this.visible = [...this._itemDict.values()].some(({ data }) => data);
  }

  /**
   * Either flag on the player's battle record blocks a cast, and so does a skill that `cast` has
   * marked as calling until that mark is cleared.
   */
  checkSkgmCalling(): boolean {
    const { is_ssummon, is_lsummon } = App.player.playerBattleVo;
    return is_ssummon || is_lsummon || [...this._itemDict.values()].some(({ data }) => data?.calling);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.SHIKIGAMI_ATTR, this.updateSkillItems);
    this.addGevent(QVEvent.HEARTBEAT, this.autoCast);
  }

  protected override initData(): void {
    this.updateSkillItems();
  }

  private addItem(slot: number, skill: SkillAttackVO): CallSkgmSkillItem {
    const item = new CallSkgmSkillItem().set({ data: skill });
    this.parts.itemGroup.addChild(namedSkillButton(item));
    this._itemDict.set(slot, item);
    this.onTap(item, () => (this.checkSkgmCalling() ? showTip("shikigami_calling") : item.cast()));
    return item;
  }

  private autoCast(): void {
    if (!App.gamesetting.autoSkgm || this.checkSkgmCalling()) return;
    // One skill at most is tried per beat. Of two that are ready, the one whose button was made
    // first wins, as a map keeps the order of insertion.
    [...this._itemDict.values()].find(({ data }) => data && SkillUtils.isReady(data))?.cast();
  }
}
