/*
 * Shows the weapon before it is activated, with its looks, power, skill and attributes, and a bar
 * for the shards. The description is filled in once by `initData`, while `updateView` redraws the
 * bar, cost and button whenever the goods or the main record change. When the main record reports
 * activation, the same method leaves for the real screen, so the button only has to send the
 * request.
 */
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, type PartsOf, row, skin, spacer } from "@/engine";
import { figureStand } from "@/items/tips/blocks/figureStand";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { costLine } from "@/widgets/kit/CostLine";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { centredPower } from "@/widgets/numbers/FightView";
import { bodyText, footer, heading, insetPanel, page, primaryButton, progressBar, spacing } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { describeWeapon } from "../describeWeapon";
import { weaponRow } from "../LegendWeapon";
import { LegendWeaponMsgProxy } from "../LegendWeaponMsgProxy";
import { LegendOp } from "../protocol";
import { WEAPON_EVENTS } from "../weaponEvents";

const preViewSkin = skin("LegendWeaponPreView", () => {
  const nameLab = heading({ textAlign: "center" });
  const { root: stand, figure } = figureStand();
  const power = centredPower();
  const skillLab = bodyText();
  const attrLab = bodyText();
  const proBar = progressBar({ width: 420, labelled: true });
  const cost = costLine();
  const awakenBtn = primaryButton("legendweapon_awaken");
  return {
    root: page(
      { gap: spacing.md },
      nameLab,
      spacer(),
      stand,
      power,
      insetPanel(
        row(
          { gap: spacing.lg, align: "start" },
          column({ flex: 1, gap: spacing.xs }, heading("legendweapon7"), skillLab),
          column({ flex: 1, gap: spacing.xs }, heading("legendweapon20"), attrLab),
        ),
      ),
      spacer(),
      proBar,
      cost,
      footer(awakenBtn),
    ),
    parts: { nameLab, figure, power, skillLab, attrLab, proBar, cost, awakenBtn },
  };
});

/** What the legend weapon will be, and the shards that awaken it. */
export class LegendWeaponPreView extends BaseUI<PartsOf<typeof preViewSkin>> {
  constructor() {
    super("LegendWeaponPreView", preViewSkin);
  }

  protected override initEvent(): void {
    // The verdict is taken anew on each tap. Nothing on the screen changes here; that waits for
    // the main record's event.
    this.onTap(this.parts.awakenBtn, () =>
      actOn(App.lw.activate(), () => LegendWeaponMsgProxy.sendWeaponInfo(LegendOp.Activate)),
    );
    // Both are needed: the goods decide whether activation is possible, and the main record tells
    // that it has happened.
    this.refreshOn([GEvent.LEGENDWEAPON_MAINIFNO, GEvent.GOODS_UPDATE], this.updateView);
  }

  protected override initData(): void {
    // Called without a record, so it describes the player's own weapon as it stands now.
    const { model, power, attrs, skills } = describeWeapon();
    const { parts } = this;
    parts.nameLab.text = weaponRow()?.name ?? "";
    parts.figure.updatePart(model, AvatarConsts.PART_WEAPON);
    parts.power.update(power);
    parts.skillLab.text = skills.join("\n");
    parts.attrLab.richText = attrs.join("\n");
    this.updateView();
  }

  private updateView(): void {
    // Without a table row there is no cost to show, so the bar and the button stay as they are.
    const weapon = weaponRow();
    if (!weapon) return;
    // Checked before any drawing, as an active weapon has no more use for this page. The return
    // keeps the rest from updating a view whose frame has just been closed.
    if (App.lw.isActWeapon()) {
      SuccessTips.playEffect(SuccessTips.jihuo);
      // The way back from there must not lead here again.
      App.ui.close("LegendWeaponPreFrame", false);
      App.ui.open("LegendWeaponFrame");
      return;
    }
    const { tid, count } = costOf(weapon);
    const { proBar, cost, awakenBtn } = this.parts;
    // The bar's maximum is the whole price and its value is the activation progress: a price of 50
    // with a progress of 20 fills it to two fifths.
    proBar.set({ maximum: count, value: App.lw.getWeaponActPro() });
    // The cost line is given a count of 1, because the whole price already stands as the maximum
    // of the bar.
    cost.cost = { tid, count: 1 };
    awakenBtn.label = Language.getString("legendweapon_awaken");
    // The same verdict as the tap uses, so the dot and the button agree.
    showRedPoint(awakenBtn, App.lw.activate().ok);
  }
}

/**
 * A frame with a single tab. Its dot looks at activation alone, unlike the check on the way in,
 * which also covers growth and souls.
 */
export class LegendWeaponPreFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      [
        {
          key: 0,
          name: "preBtn",
          label: "legendweapon_name",
          page: () => new LegendWeaponPreView(),
          redDot: { check: () => App.lw.activate().ok, events: WEAPON_EVENTS },
        },
      ],
      { background: sceneryName("legend_weapon") },
    );
  }
}
