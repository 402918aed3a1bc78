import { App } from "@/core/App";
import type { PrivilegeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { holdGuides } from "@/core/guide/viewReports";
import { SoundIds } from "@/core/sound/SoundIds";
import { previewIconURL } from "@/core/switches/previewIconURL";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { PopUI } from "@/core/ui/views/PopUI";
import { Ease, type PartsOf, Tween } from "@/engine";
import { closesAfter } from "@/widgets/kit/closesAfter";
import { allPreviews } from "../previews";
import { funcOpenPopSkin } from "./FuncOpenPop.skin";

/** An idle player is not kept from the fight. */
const STAYS_SECONDS = 6;
const ENTRANCE = { delayMs: 200, ms: 400 };
/** What comes without a preview has a picture and a line for this alone. */
const ownPicture = (switchId: number): string => `func_open_json.func_open_${switchId}_png`;

/** Unveils a function that the player has just reached, and offers the way there. */
export class FuncOpenPop extends PopUI<PartsOf<typeof funcOpenPopSkin>> {
  private switchId = 0;

  constructor() {
    super("FuncOpenPop", funcOpenPopSkin);
  }

  override preData({ sonType }: PrivilegeTemp): void {
    this.switchId = sonType;
    // The player may have gone in while this waited for its turn.
    if (!App.openfeatures.getStatus(sonType) || !SwitchHelps.isopen(sonType, false)) this.dispose();
  }

  protected override initEvent(): void {
    this.onTap(this.parts.closeBtn, this.dispose);
    this.onTap(this.parts.goBtn, () => {
      this.dispose();
      SwitchHelps.switchFuncByType(this.switchId);
    });
  }

  protected override initData(): void {
    const { funcIcon, nameTxt, descTxt, goBtn, closeTxt } = this.parts;
    const preview = allPreviews().find(({ switchId }) => switchId === this.switchId);
    funcIcon.source = preview ? previewIconURL(preview.curl) : ownPicture(this.switchId);
    nameTxt.text = TemplateManager.getSwitchObjById(this.switchId)?.name ?? "";
    descTxt.richText = preview?.desc ?? Language.getString(`func_open_${this.switchId}`);
    goBtn.visible = functionEntries.has(this.switchId);
    App.openfeatures.unveil(this.switchId);
    holdGuides(this);
    this.own(closesAfter(STAYS_SECONDS, closeTxt, () => this.dispose()));
  }

  protected override openEffect(): void {
    const { show_mc, funcIcon } = this.parts;
    show_mc.play();
    App.sound.playEff(SoundIds.dengjitishen);
    Tween.get(funcIcon).set({ zoom: 0 }).wait(ENTRANCE.delayMs).to({ zoom: 1 }, ENTRANCE.ms, Ease.backOut);
  }
}
