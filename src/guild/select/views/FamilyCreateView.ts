/*
 * Lets the player choose between two kinds of guild and sends the request to found one. The field
 * kind is the state that all steps share: choose sets it, showSide draws the page from it, and
 * send passes it on. The normal kind uses the drawn name, the premium kind the typed one, which
 * must also pass checkText. Both ask mayFound first, which itself tells the player what is
 * lacking.
 */
import { App } from "@/core/App";
import { showNotice } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { GMath } from "@/core/utils/GMath";
import { StringUtil } from "@/core/utils/StringUtil";
import type { PartsOf } from "@/engine";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { checkText } from "../../model/checkText";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { FoundingKind, GuildOp } from "../../model/protocol";
import { foundingTerms } from "../../model/rules";
import { mayFound } from "../founding";
import { familyCreateSkin } from "./FamilyCreateView.skin";

const NAME_PARTS = ["family288", "family289"];

/**
 * Takes one entry from each of the two texts and joins them: "a,b" and "c,d" may give "ad".
 */
function randomName(): string {
  const parts = NAME_PARTS.map((key) => Language.getString(key).split(","));
  // The draw runs from 1 to the length, so 1 is taken off to get an index: of four entries, a 4
  // picks index 3.
  return parts.map((list) => list[GMath.randomInt(1, list.length) - 1] ?? "").join("");
}

/** Founds a guild: one whose name is drawn, or for more one with a name of the player's own. */
export class FamilyCreateView extends BaseUI<PartsOf<typeof familyCreateSkin>> {
  private kind: number = FoundingKind.Normal;
  /**
   * Set only after the base constructor has returned. The parts must exist by then, and choose and
   * showSide must not run earlier, since they need this table.
   */
  private readonly sides = {
    [FoundingKind.Normal]: { side: this.parts.normalSide, rim: this.parts.normalRim },
    [FoundingKind.Premium]: { side: this.parts.superSide, rim: this.parts.superRim },
  };

  constructor() {
    super("FamilyCreateView", familyCreateSkin);
  }

  protected override initEvent(): void {
    const { normalSide, superSide, randomBtn, randomTxt, createBtn, createSuperBtn, chargeTxt } = this.parts;
    this.onTap(normalSide, () => this.choose(FoundingKind.Normal));
    this.onTap(superSide, () => this.choose(FoundingKind.Premium));
    for (const target of [randomBtn, randomTxt]) this.onTap(target, this.drawName);
    this.onTap(createBtn, this.foundNormal);
    this.onTap(createSuperBtn, this.foundPremium);
    this.addEnginEvent(chargeTxt, "link", () => SwitchHelps.openRecharge());
    this.refreshOn([GEvent.FAMILY_INFO, GEvent.VIP_INFO_UPDATE], this.showSide);
  }

  protected override initData(): void {
    this.drawName();
    // Starts on the premium side for players whose SVIP grade suffices for it.
    this.choose(App.vip.svipGrade >= App.family.getSuperSvip() ? FoundingKind.Premium : FoundingKind.Normal);
  }

  private drawName(): void {
    this.parts.randomTxt.text = randomName();
  }

  private choose(kind: number): void {
    // Only a real change of side clears the typed name; tapping the side that is already chosen
    // keeps it.
    if (kind !== this.kind) this.parts.nameInput.text = "";
    this.kind = kind;
    this.showSide();
  }

  /** What the player has typed stays, so that charging on the way does not lose it. */
  private showSide(): void {
    const { randomGroup, nameGroup, createBtn, createSuperBtn, vipTxt, chargeTxt } = this.parts;
    const isPremium = this.kind === FoundingKind.Premium;
    // Object.entries gives the keys as strings, so they are turned back into numbers; a strict
    // comparison with kind would otherwise never match.
    for (const [kind, { side, rim }] of Object.entries(this.sides)) {
      rim.visible = Number(kind) === this.kind;
      side.alpha = rim.visible ? 1 : 0.5;
    }
    randomGroup.visible = createBtn.visible = !isPremium;
    nameGroup.visible = createSuperBtn.visible = isPremium;
    const { svip } = foundingTerms(this.kind);
    vipTxt.text = Language.getString("familySele09", StringUtil.getVipStr(svip));
    // The hint shows only while the grade falls short of this kind, and the recharge link only if
    // charging is open as well.
    vipTxt.visible = App.vip.svipGrade < svip;
    chargeTxt.visible = vipTxt.visible && isChargingOpen();
  }

  private foundNormal(): void {
    const name = this.parts.randomTxt.text;
    if (mayFound(FoundingKind.Normal, name)) this.send(name);
  }

  private foundPremium(): void {
    // Trimmed first, so that a name of nothing but spaces counts as empty and mayFound turns it
    // down.
    const name = this.parts.nameInput.text.trim();
    if (!mayFound(FoundingKind.Premium, name)) return;
    // The result comes through a callback, so the request is sent from there and only for a name
    // that passed.
    checkText(this, name, (isClean) => {
      if (isClean) this.send(name);
      else showNotice(Language.getString("family33"));
    });
  }

  private send(name: string): void {
    FamilyMsgProxy.sendFamily(GuildOp.Found, this.kind, null, name);
  }
}
