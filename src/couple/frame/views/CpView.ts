/*
 * Runs the couple's page: it builds a button for each registered door, draws both partners and
 * their progress from `App.cp`, and plays the wedding. `initView` makes the doors once,
 * `initEvent` ties taps and game events, and `initData` draws for the first time and hands two
 * doors to the guide. After that, events redraw the whole view through `updateView` rather than
 * single parts. The wedding hangs on the flag `App.cp.needShowEff`, which the message proxy sets
 * and this view clears.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { GuideView } from "@/core/guide/GuideView";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type Button, type DisplayObject, escapeMarkup, type Group, type PartsOf, ticker } from "@/engine";
import { BonesData } from "@/widgets/bones/BonesData";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { EffectData } from "@/widgets/effects/EffectData";
import { popInSides } from "@/widgets/effects/popInSides";
import { WiredEffect, type WireEnd } from "@/widgets/effects/WiredEffect";
import { colors, roundButton } from "@/widgets/theme";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { BondEffect } from "../../bond/bondEffects";
import { repairProgress } from "../../bond/rules";
import { daysTogether } from "../../model/rules";
import { type CoupleDoor, coupleDoors } from "../coupleDoors";
import { CpBirthBtn } from "./CpBirthBtn";
import { APART, cpViewSkin } from "./CpView.skin";

const DOOR = { width: 68, height: 68 };
/** What would reach into whoever stands beside. */
const LEFT_OUT = HidePart.Mount | HidePart.Wing | HidePart.Weapon;

/** The red thread runs from hand to hand. */
const HANDS = [-APART, APART].map((x) => ({ x, footy: -24 })) as [WireEnd, WireEnd];

/** From the middle of the page. They go up one after another. */
const FIREWORKS = [
  { x: 0, y: -180 },
  { x: 150, y: -100 },
  { x: -150, y: -130 },
];
/**
 * The three go up at 0, 300 and 600 ms.
 */
const NEXT_FIREWORK_MS = 300;

type CoupleLook = Pick<CoupleDoor, "label" | "picture" | "progress" | "call">;

/** The couple: the player and, with luck, somebody at the player's side. */
export class CpView extends BaseUI<PartsOf<typeof cpViewSkin>> {
  /**
   * The buttons by the name their door was registered under, for the guide to ask for.
   */
  private readonly doors = new Map<string, DisplayObject>();
  private readonly thread = new WiredEffect(this.parts.threadGroup);

  constructor() {
    super("CpView", cpViewSkin);
  }

  /**
   * Both sides are sorted as one list and then dealt out, which keeps each column in order: left
   * 1, right 2, left 3 gives 1 and 3 on the left. Doors of equal order stay as the registry lists
   * them.
   */
  protected override initView(): void {
    const { leftDoors, rightDoors } = this.parts;
    const doors = coupleDoors.entries().sort(([, a], [, b]) => a.order - b.order);
    for (const [name, door] of doors) this.addDoor(door.side === "left" ? leftDoors : rightDoors, name, door);
  }

  protected override initEvent(): void {
    const { hotArea, inviteFriendBtn, postBtn } = this.parts;
    this.onTap(hotArea, this.__openFriendHandler);
    this.onTap(inviteFriendBtn, () => void App.ui.showPopup("CpFriendPop"));
    this.onTap(postBtn, () => SwitchHelps.openCpWall());
    // The days together grow with the server's clock alone, so a time event belongs here beside
    // the changes of marriage, practice and looks.
    this.refreshOn(
      [GEvent.CP_CPINFO, GEvent.DOUBLE_REPAIR_INFO, GEvent.PLAYER_MODEL_CHANGE, QVEvent.UPDATE_HOUR24],
      this.updateView,
    );
  }

  /**
   * Needs the doors from `initView`. A door that no feature registered reaches the guide as
   * undefined, which the type of the report allows.
   */
  protected override initData(): void {
    this.updateView();
    popInSides(this.parts.leftDoors.children, this.parts.rightDoors.children);
    App.guide.execute(GuideView.Couple, 1, this.doors.get("helpBtn"), this.doors.get("wallBtn"));
  }

  /** The wedding may have been while another page showed. */
  pageShown(): void {
    // `updateView` leaves the flag alone while the page is hidden, so a wedding from that time is
    // still due here.
    this.playWedding();
  }

  /**
   * The door's functions are taken off the object and called bare, so a door must not use `this`
   * in them. A hidden door is still added and kept by name; only its visibility changes later.
   */
  private addDoor(column: Group, name: string, { open, shown, redDot, ...look }: CoupleDoor): void {
    const button = this.doorButton(look);
    const show = () => {
      button.visible = shown?.() ?? true;
    };
    this.onTap(button, () => open());
    // What lights a door may also bring it.
    this.refreshOn([...new Set([GEvent.CP_CPINFO, GEvent.CP_NPC_STATE, ...(redDot?.events ?? [])])], show);
    show();
    if (redDot) bindRedPoint(button, redDot.check, redDot.events);
    this.doors.set(name, column.addChild(button.set({ name })));
  }

  /**
   * Whether the door has `progress` decides the kind of button. `call` reaches only the flask; a
   * plain round button ignores it.
   */
  private doorButton({ label, picture, progress, call }: CoupleLook): Button<object> {
    if (!progress) return roundButton(picture, label, DOOR);
    const flask = new CpBirthBtn(picture, call).set({ label: Language.getString(label) });
    const fill = () => {
      flask.progress = progress();
    };
    // The level is worked out anew when the player's goods change, so a `progress` that rests on
    // anything else would lag behind.
    this.refreshOn([GEvent.GOODS_UPDATE], fill);
    fill();
    return flask;
  }

  private updateView(): void {
    this.showSelf();
    this.showPartner();
    this.showPractice();
    if (this.visible) this.playWedding();
  }

  private showSelf(): void {
    const { ownFigure, roleNameTxt, ownOnlineTxt, capView } = this.parts;
    FigureUtils.updateAvatar({ ...App.player.model, sex: App.playerVo.sex }, ownFigure, LEFT_OUT);
    roleNameTxt.text = App.playerVo.name;
    // The same text and colour that an online partner gets.
    ownOnlineTxt.set({ text: Language.getString("Cp97"), textColor: colors.gain });
    const power = App.cp.getTotalFightCap();
    capView.visible = power > 0;
    capView.update(power);
  }

  private showPartner(): void {
    const { partnerFigure, partnerNameTxt, partnerOnlineTxt, addImg, dayImg, timeTxt } = this.parts;
    const { isMarried, partnerName, partnerBody, partnerSex, w, sf, wing, mask, ol, ct } = App.cp.cpInfo;
    dayImg.visible = timeTxt.visible = isMarried;
    addImg.visible = !isMarried;
    // A name is free text shown as rich text, so its markup must be escaped.
    partnerNameTxt.richText = isMarried ? escapeMarkup(partnerName) : Language.getString("CP51");
    if (isMarried) this.thread.start(...HANDS, BondEffect.RED_THREAD);
    else this.thread.hide();
    // The former partner's fields outlive a divorce, so this must return before they are drawn.
    if (!isMarried) {
      FigureUtils.showNobody(partnerFigure);
      // Its empty line keeps both names on one level.
      partnerOnlineTxt.text = "";
      return;
    }
    FigureUtils.updateAvatar({ b: partnerBody, sex: partnerSex, w, sf, wing, mask }, partnerFigure, LEFT_OUT);
    partnerOnlineTxt.set({
      text: Language.getString(ol === 1 ? "Cp97" : "Cp98"),
      textColor: ol === 1 ? colors.gain : colors.textMuted,
    });
    timeTxt.text = Language.getString("cp_days", daysTogether(ct, App.clock.serverTime));
  }

  private showPractice(): void {
    const { practice, alone, repairTxt, repairBar } = this.parts;
    const { isMarried, repairDays } = App.cp.cpInfo;
    const { grade, done, need } = repairProgress(repairDays);
    practice.visible = isMarried;
    alone.visible = !isMarried;
    repairTxt.text = Language.getString("cp_repair", grade);
    // A `need` of 0 means the top grade. The bar then stands at 1 of 1, full, with a text of its
    // own; otherwise 3 done of 10 shows as 3 of 10.
    repairBar.set({ maximum: need || 1, value: need ? done : 1 });
    // Set anew on every redraw, because the function holds on to the `done` and `need` of its own
    // call.
    repairBar.labelFunction = () =>
      need ? Language.getString("cp_repair_days", done, need) : Language.getString("cp_repair_top");
  }

  private playWedding(): void {
    if (!App.cp.needShowEff) return;
    // Cleared before anything plays, so that a redraw during the show does not start a second one.
    App.cp.needShowEff = false;
    const { effects } = this.parts;
    const wedding = new BonesDisplay(IconManager.getBonesByName(BonesData.cp_marry));
    // It is played a single time and removes itself at the end.
    wedding.on("complete", wedding.dispose, wedding);
    effects.addChild(wedding);
    wedding.play(undefined, 1);
    for (const [index, { x, y }] of FIREWORKS.entries()) {
      // Put in at index 0, so the bursts rise behind the wedding animation.
      const rise = () => effects.addChildAt(App.uiEffFactory.getBurst(EffectData.UI_YANHUA, x, y), 0);
      this.own(ticker.after(NEXT_FIREWORK_MS * index, rise));
    }
  }

  /**
   * A single player gets the same popup as from the invite button.
   */
  private __openFriendHandler(): void {
    const { isMarried, partner } = App.cp.cpInfo;
    if (isMarried) App.chat.showPlayerInfoByUid(partner);
    else void App.ui.showPopup("CpFriendPop");
  }
}
