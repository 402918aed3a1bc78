/*
 * Connects the settings window to the models behind it. `initEvent` attaches the taps and the
 * quality choice, while `initData` copies the stored values into the controls and binds the
 * switches and sliders. From then on a change goes from the control to its model and is saved in
 * the same step, so there is no confirm button and nothing to undo.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { LoadingConst } from "@/core/host/LoadingConst";
import { openByName, SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, type Slider, type ToggleButton, ToggleButtonGroup } from "@/engine";
import { GameQuaSetPopUI } from "./GameQuaSetPopUI";
import { gameSetSkin } from "./GameSetFrame.skin";

/** The player's name, sound, display quality and automatic play. A change is stored at once. */
export class GameSetFrame extends BasePopFrame<PartsOf<typeof gameSetSkin>> {
  private readonly qualities = new ToggleButtonGroup(this.parts.quaBtns);

  constructor(id: string) {
    super(id, gameSetSkin);
  }

  protected override initEvent(): void {
    const { head, headBtn, copyBtn, checkQuaBtn, checkBulletinBtn, codeBtn, changeBtn } = this.parts;
    for (const target of [head, headBtn]) this.onTap(target, () => openByName("openHeadFrame"));
    this.onTap(copyBtn, () => App.platform.copyText(String(App.playerVo.uid)));
    // The popup may store another quality, so it is given `showQuality` to run at its end and
    // bring the buttons here into line.
    this.onTap(checkQuaBtn, () => App.ui.popup(UIConst.GAMESET, GameQuaSetPopUI).own(() => this.showQuality()));
    this.onTap(checkBulletinBtn, () => void App.ui.showPopup("AnnouncementFrame"));
    this.onTap(codeBtn, () => openByName("openWelfareCode"));
    this.onTap(changeBtn, () => SwitchHelps.openChangeServer());
    this.refreshOn([GEvent.RENAME_RES_UI], this.showPlayer);
    // The buttons count from 0 and the qualities from 1: choosing the third button, index 2,
    // stores 3.
    this.qualities.on("change", () => {
      App.gamesetting.displayqua = this.qualities.selectedIndex + 1;
      savePlay();
    });
    this.own(() => this.qualities.dispose());
  }

  protected override initData(): void {
    const { bgmCheck, effCheck, bgmSlider, effSlider, autoPhdBtn, autoSkgmBtn, changeBtn } = this.parts;
    bindSwitch(bgmCheck, App.sound, "bgmOpen", saveSound);
    bindSwitch(effCheck, App.sound, "effOpen", saveSound);
    bindVolume(bgmSlider, "bgmVolume");
    bindVolume(effSlider, "effVolume");
    bindSwitch(autoPhdBtn, App.gamesetting, "autoPhd", savePlay);
    bindSwitch(autoSkgmBtn, App.gamesetting, "autoSkgm", savePlay);
    changeBtn.visible = !LoadingConst.IS_MINI_GAME;
    this.showPlayer();
    this.showQuality();
  }

  private showPlayer(): void {
    const { head, nameTxt, uidTxt } = this.parts;
    const { name, uid, sex, currentFrame, currentHead } = App.playerVo;
    head.setData(sex, currentFrame, currentHead);
    nameTxt.text = name;
    uidTxt.text = Language.getString("gameset_uid", uid);
  }

  /**
   * The popup's callback can arrive after this frame has been closed, hence the check before
   * touching the buttons.
   */
  private showQuality(): void {
    if (!this.disposed) this.qualities.selectedIndex = App.gamesetting.displayqua - 1;
  }
}

/**
 * Declared below the class that uses them, which works because they are read only once a frame is
 * built, after the module has been evaluated.
 */
const saveSound = (): void => App.sound.saveConfigData();
const savePlay = (): void => App.gamesetting.saveData();

/**
 * `NoInfer` makes the compiler take `Key` from the `key` argument alone, so a name that the model
 * lacks, or whose value is not a boolean, does not compile.
 */
function bindSwitch<Key extends string>(
  box: ToggleButton,
  model: Record<NoInfer<Key>, boolean>,
  key: Key,
  save: () => void,
): void {
  // Set before the listener is attached, so that showing the stored value does not save it again.
  box.selected = model[key];
  box.on("change", () => {
    model[key] = box.selected;
    save();
  });
}

/**
 * Works like `bindSwitch` for a number: the stored volume is shown first, and each later change is
 * written and saved.
 */
function bindVolume(slider: Slider, key: "bgmVolume" | "effVolume"): void {
  slider.value = App.sound[key];
  slider.on("change", () => {
    App.sound[key] = slider.value;
    saveSound();
  });
}
