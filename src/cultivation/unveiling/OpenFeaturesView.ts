import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, type DisplayObject, FILL, group, type PartsOf, skin } from "@/engine";
import { effectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { EffectData } from "@/widgets/effects/EffectData";
import { heading, lock, ONE_LINE, spacing } from "@/widgets/theme";

declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.FunctionOpenPop]: [step: 1, activateBtn: DisplayObject];
  }
}

const LOCK_SIZE = 96;
const BOX = { width: 300, height: 240 };
/** The seal breaks before the view goes. */
const BREAK_MS = 600;

const openFeaturesSkin = skin("OpenFeaturesView", () => {
  const effects = group({ x: BOX.width / 2, y: LOCK_SIZE / 2, width: 0, height: 0, includeInLayout: false });
  const seal = lock({ width: LOCK_SIZE, height: LOCK_SIZE });
  const nameTxt = heading(ONE_LINE);
  const activateBtn = effectButton("unveil_activate");
  const content = column({ ...FILL, gap: spacing.md, align: "center" }, seal, nameTxt, activateBtn);
  // Only what the seal hides is out of reach, and not the buttons round it.
  const box = group({ ...BOX, touchThrough: false }, effects, content);
  return { root: group(FILL, box), parts: { effects, seal, nameTxt, activateBtn, box } };
});

/** Lies over the figure of a function that the player has reached, until he breaks its seal. */
export class OpenFeaturesView extends BaseUI<PartsOf<typeof openFeaturesSkin>> {
  private switchId = 0;

  constructor() {
    super("OpenFeaturesView", openFeaturesSkin);
    this.set(FILL);
  }

  /**
   * @param x,y The middle of the seal, over what it hides.
   * @param name What the player knows the page by, if that isn't the function's own name.
   */
  show(switchId: number, x: number, y: number, name = TemplateManager.getSwitchObjById(switchId)?.name ?? ""): this {
    const { box, nameTxt } = this.parts;
    this.switchId = switchId;
    box.set({ x: x - BOX.width / 2, y: y - LOCK_SIZE / 2 });
    nameTxt.text = Language.getString("unveil_ready", name);
    return this;
  }

  protected override initEvent(): void {
    const { activateBtn, effects } = this.parts;
    effects.addChild(App.uiEffFactory.getMovieEffect()).play(EffectData.js_guang);
    this.onTap(activateBtn, this.unveil);
    App.guide.execute(GuideView.FunctionOpenPop, 1, activateBtn);
    reportClosing(this, GuideView.FunctionOpenPop);
  }

  private unveil(): void {
    const { activateBtn, seal, effects } = this.parts;
    activateBtn.visible = seal.visible = false;
    effects.addChild(App.uiEffFactory.getBurst(EffectData.QIANGHUA));
    App.openfeatures.unveil(this.switchId);
    ClockManager.setTimeout(
      () => {
        this.dispose();
        DispatcherManager.dispatch(GEvent.AVATAR_SHOW);
      },
      this,
      BREAK_MS,
    );
  }
}
