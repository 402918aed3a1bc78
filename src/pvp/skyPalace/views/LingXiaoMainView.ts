/*
 * Draws the sky palace as a scrollable ground with a button for each building, below a panel with
 * the emperor and the spouse. initView adds the children that stay, initEvent ties the refresh to
 * events, and updateView rewrites only what can change: the two rulers and whether the combined
 * button shows. The view keeps no copy of the data; each refresh reads App.lx and App.funny again.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { DisplayQuality } from "@/core/settings/protocol";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, FILL, group, type Label, type PartsOf, row, scroller, skin } from "@/engine";
import type { PersonCard } from "@/social/people/PersonCard";
import { personHead } from "@/social/people/personHead";
import { LoopingEffect } from "@/widgets/effects/LoopingEffect";
import type { BaseHeadView } from "@/widgets/names/BaseHeadView";
import { glassPanel, hint, ONE_LINE, outlinedText, smallButton, spacing } from "@/widgets/theme";
import { PalaceEffect } from "../art";
import { PALACE_BUILDINGS } from "../buildings";
import { COMBINED_EVENTS, combinedChecks } from "../combined/redPoints";
import { Seat } from "../palace";
import { LingxiaoBuildBtn } from "./LingxiaoBuildBtn";

const HEAD = 64;
const LIGHT = { x: 256, y: 389, scaleX: 2.5, scaleY: 2.5, touchEnabled: false } as const;
const GROUND = { width: 540, height: 690 } as const;

/**
 * Called once for each ruler, so both get the same layout. Of the 220 in width the head takes 64,
 * which leaves 156 less the gap for title and name.
 */
function ruler(titleKey: string) {
  const head = personHead({ size: HEAD });
  const nameTxt = outlinedText({ ...ONE_LINE, maxWidth: 150 });
  const place = row(
    { gap: spacing.sm, width: 220 },
    group({ width: HEAD, height: HEAD }, head),
    column({ flex: 1, gap: 2 }, hint(titleKey, ONE_LINE), nameTxt),
  );
  return { place, head, nameTxt };
}

const mainSkin = skin("LingXiaoMainView", () => {
  const emperor = ruler("lx_emperor");
  const spouse = ruler("lx_spouse");
  const combinedBtn = smallButton("lx_combined", { right: 12, bottom: 12 });
  // The ground keeps its fixed size inside the scroller, as buildings and light are placed on it
  // by x and y; the combined button lies outside and doesn't scroll along.
  const ground = group(GROUND);
  const root = column(
    { ...FILL, gap: 0, padding: { top: spacing.sm } },
    row({ justify: "center" }, glassPanel(row({ gap: spacing.lg }, emperor.place, spouse.place))),
    group({ flex: 1 }, scroller(ground).set(FILL), combinedBtn),
  );
  return {
    root,
    parts: {
      ground,
      combinedBtn,
      masterHead1: emperor.head,
      masterName1: emperor.nameTxt,
      masterHead2: spouse.head,
      masterName2: spouse.nameTxt,
    },
  };
});

/** The sky palace from above: its rulers, and a building for each of its modes. */
export class LingXiaoMainView extends BaseUI<PartsOf<typeof mainSkin>> {
  constructor() {
    super("LingXiaoMainView", mainSkin);
  }

  protected override initView(): void {
    // The quality setting is read while the view is built; nothing here adds or removes the light
    // later.
    if (App.gamesetting.isHigher(DisplayQuality.High)) {
      this.parts.ground.addChild(new LoopingEffect().set({ ...LIGHT, key: PalaceEffect.LINGXIAO_BG_EFFECT }));
    }
    for (const building of PALACE_BUILDINGS) this.parts.ground.addChild(new LingxiaoBuildBtn(building));
  }

  protected override initEvent(): void {
    const { combinedBtn } = this.parts;
    this.onTap(combinedBtn, () => void App.ui.open("CombLxRewardFrame"));
    bindRedPoint(combinedBtn, combinedChecks.checkCombLxLoginRed, COMBINED_EVENTS);
    // The combined events are needed here too, since they can change whether the button shows, not
    // just its red dot.
    this.refreshOn([GEvent.LINGXIAO_MASTER_UPDATE, ...COMBINED_EVENTS], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { masterHead1, masterName1, masterHead2, masterName2, combinedBtn } = this.parts;
    const throne = App.lx.getMasterInfoByType(Seat.Emperor);
    showRuler(throne?.my, masterHead1, masterName1);
    showRuler(throne?.couple, masterHead2, masterName2);
    combinedBtn.visible = App.funny.getCombLxRewardVo() !== undefined;
  }
}

function showRuler(person: PersonCard | undefined, head: BaseHeadView, nameTxt: Label): void {
  // An empty object takes the place of a missing person, so the ruler shown before is replaced and
  // not left standing.
  head.player = person ?? {};
  nameTxt.text = person?.name ?? Language.getString("lx8");
}
