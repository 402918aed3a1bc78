/*
 * Offers the team's chat and a column of skills for sale during a run. The skills on offer and
 * their prices come from the camp of the present map. A tap goes through the button's checks, then
 * a question with the price, and only a yes sends the request. Cooldowns follow
 * `FALL_FAIRY_LEVEL`, while the revive button follows the roles on the map and `hasDie`.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { Layer } from "@/core/ui/layers/Layer";
import type { PopupId } from "@/core/ui/screens/screenTypes";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, type PartsOf, skin } from "@/engine";
import { smallButton, spacing } from "@/widgets/theme";
import type { BossMapObiter, MapPanel } from "../../modes/boss/BossMapObiter";
import { FallFairyMsgProxy } from "../FallFairyMsgProxy";
import { reviveOffer, skillOffers } from "../rules";
import { FallFairySkillBtn } from "./FallFairySkillBtn";

const barSkin = (id: string, chatKey: string) =>
  skin(id, () => {
    const chatBtn = smallButton(chatKey);
    const skillGroup = column({ gap: spacing.sm, align: "end" });
    const root = column({ right: 10, bottom: 218, gap: spacing.sm, align: "end" }, chatBtn, skillGroup);
    return { root, parts: { chatBtn, skillGroup } };
  });

/** The skills that help the team for a price: two against its foes, and one that lifts the fallen. */
export class FallFairySkillBar extends BaseUI<PartsOf<ReturnType<typeof barSkin>>> implements MapPanel {
  private readonly skillBtns: FallFairySkillBtn[] = [];
  private reviveBtn: FallFairySkillBtn | undefined;
  /**
   * Takes back the last question asked; undefined until there has been one.
   */
  private withdraw: (() => void) | undefined;

  constructor(
    private readonly map: BossMapObiter,
    id = "FallFairySkillBar",
    private readonly chatPop: PopupId = "FallFairyChatPop",
    chatKey = "fallf24",
  ) {
    super(id, barSkin(id, chatKey));
    App.layer.addToLayer(this, Layer.Bars);
  }

  protected override initData(): void {
    this.onTap(this.parts.chatBtn, () => void App.ui.showPopupByName(this.chatPop));
    const camp = App.campaign.getTempByMapidAndType(App.scene.sceneType, App.scene.mapId);
    const revival = camp && reviveOffer(camp);
    // Without a camp or a revival offer the bar keeps only its chat button, and none of the
    // listeners below are added.
    if (!camp || !revival) return;
    for (const offer of skillOffers(camp)) {
      const button = this.add(offer);
      this.skillBtns.push(button);
      this.onTap(button, () => this.cast(button));
    }
    // Added after the others, so it stands last in the column. It stays out of `skillBtns`, and so
    // gets no cooldown updates.
    const reviveBtn = this.add(revival);
    this.reviveBtn = reviveBtn;
    this.onTap(reviveBtn, () => this.revive(reviveBtn));
    this.refreshOn([GEvent.FALL_FAIRY_LEVEL], this.updateView);
    // A question still open when the result comes is withdrawn, so the player cannot buy for a run
    // that is over. The arrow looks up `withdraw` at that moment, as it is not set yet here.
    this.addGevent(GEvent.MAP_RESULT, () => this.withdraw?.());
    this.own(() => this.withdraw?.());
    this.refreshOn([GEvent.MAP_ADD_ROLE, GEvent.MAP_REMOVE_ROLE], this.refresh);
    this.refresh();
  }

  /** Nobody can lift a player who climbs alone: his fall ends the run. */
  refresh(): void {
    // Half transparent means nobody is down, but the button can still be tapped, and `revive` then
    // tells why nothing happens. A change of `hasDie` alone is not among the events heard here, so
    // it needs a call of this method.
    this.reviveBtn?.set({ visible: this.map._roleDict.size > 0, alpha: App.fallfairy.hasDie ? 1 : 0.5 });
  }

  private add(offer: FallFairySkillBtn["skillData"]): FallFairySkillBtn {
    const button = this.parts.skillGroup.addChild(new FallFairySkillBtn());
    button.skillData = offer;
    return button;
  }

  private updateView(): void {
    for (const button of this.skillBtns) button.updateCdTime();
  }

  private cast(button: FallFairySkillBtn): void {
    const [skillId] = button.skillData;
    // The order decides what the player hears about first: a skill without a template, then
    // whether it can be cast, then the goods. The last check is skipped when the one before it
    // fails.
    if (!button.skillTemp) showTip("lxw30");
    else if (button.checkCastSkill() && button.checkGoodsEnough()) {
      this.ask(button, () => FallFairyMsgProxy.buySkill(skillId));
    }
  }

  private revive(button: FallFairySkillBtn): void {
    if (!App.fallfairy.hasDie) showTip("fallf_nobody_down");
    else if (button.checkGoodsEnough()) this.ask(button, () => FallFairyMsgProxy.buyRelive());
  }

  private ask({ skillTemp, skillData }: FallFairySkillBtn, confirm: () => void): void {
    const [, tid, count] = skillData;
    // `revive` does not check for a template, so the texts fall back to empty ones here.
    const { name = "", desc = "" } = skillTemp ?? {};
    const goods = TemplateManager.getGoodsTempsById(tid)?.name ?? "";
    // Nothing is sent yet: the request waits in `confirm`. A new question replaces the stored
    // `withdraw`, so only the latest one can be taken back.
    this.withdraw = Alert.offer(Language.getString("fallf19", name, desc, count, goods), { confirm });
  }
}
