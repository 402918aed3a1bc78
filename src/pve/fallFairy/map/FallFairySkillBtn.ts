import { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import { SkillToolItem } from "@/battle/skills/bar/SkillToolItem";
import { SkillUtils } from "@/battle/skills/SkillUtils";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { SkillTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GApp } from "@/core/GApp";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import type { SkillOffer } from "../rules";

/** A skill that can be bought during the fight. It is covered until it has been cast and has cooled down. */
export class FallFairySkillBtn extends SkillToolItem {
  private offer: SkillOffer = [0, 0, 0];

  get skillTemp(): SkillTemp | undefined {
    return TemplateManager.getSkillTempById(this.offer[0]);
  }

  get skillData(): SkillOffer {
    return this.offer;
  }

  set skillData(offer: SkillOffer) {
    this.offer = offer;
    const temp = this.skillTemp;
    this.data = temp && Object.assign(SkillUtils.prepare(temp, new SkillAttackVO(), 1), { atkTime: 0 });
  }

  checkCastSkill(): boolean {
    if (this.isWaiting || this.nextTime > GApp.timer) showTip("familybattle25");
    else if (App.player.playerHandler?.isDie) showTip("fallf26");
    else return true;
    return false;
  }

  checkGoodsEnough(): boolean {
    const [, tid, count] = this.offer;
    const missing = count - App.goods.getCountByTId(tid);
    if (missing <= 0) return true;
    showTip("public015");
    OutputAlert.show(tid, missing);
    return false;
  }

  updateCdTime(): void {
    const skill = this.data;
    if (!skill) return;
    skill.wait = false;
    skill.atkTime = this.nextTime;
    this.update();
    // It stands at a full cooldown until it is cast.
    if (this.isWaiting && skill.atkTime <= GApp.timer) this.selected();
  }

  private get isWaiting(): boolean {
    return App.fallfairy.levelInfo.skillArr.includes(this.offer[0]);
  }

  /** When it is free again, on the frame clock. */
  private get nextTime(): number {
    const cast = App.fallfairy.levelInfo.skillcd[this.offer[0]] ?? 0;
    return cast && cast + (this.data?.atkcd ?? 0);
  }
}
