/*
 * Shows one member's card and lets officers promote, demote, remove or hand over the guild. The
 * popup remembers only a uid, which must be set before the first drawing; the member is looked up
 * anew for each drawing and each tap. Facts and figure arrive by separate events and are drawn
 * separately. Decisions go through a question, and the card changes only when the member data
 * does.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import { escapeMarkup, type PartsOf } from "@/engine";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { positionArt } from "../../model/guildArt";
import { isPositionFull, mayAppoint, mayRemove, Position } from "../../model/positions";
import type { GuildMember } from "../../model/protocol";
import { isWorshipped, memberHead } from "../memberHead";
import { familyPlayerInfoSkin } from "./FamilyPlayerInfoPop.skin";

/** The tips for a position that has no place left. */
const FULL: Readonly<Record<number, string>> = { [Position.Elder]: "family193", [Position.Deputy]: "family151" };

/** One member, with what officers may decide about. */
export class FamilyPlayerInfoPop extends BasePopFrame<PartsOf<typeof familyPlayerInfoSkin>> {
  /**
   * Stays 0 until preData has run.
   */
  private uid = 0;

  constructor() {
    super("FamilyPlayerInfoPop", familyPlayerInfoSkin);
  }

  /**
   * Keeps the uid and drops the rest, as the row's member may be out of date by the next event.
   * The figure is asked for this early so that it can be there soon after the card opens.
   */
  override preData({ uid }: GuildMember): void {
    this.uid = uid;
    FamilyMsgProxy.askForFigure(uid);
  }

  protected override initEvent(): void {
    const { headIcon, infoBtn, upBtn, downBtn, transBtn, exitBtn } = this.parts;
    for (const part of [headIcon, infoBtn]) this.onTap(part, () => App.chat.showPlayerInfoByUid(this.uid));
    // The member is looked up at the moment of the tap. If he has left meanwhile, nothing happens.
    this.onTap(upBtn, () => this.info && this.promote(this.info));
    this.onTap(downBtn, () => this.info && this.demote(this.info));
    this.onTap(transBtn, () => this.info && this.handOver(this.info));
    this.onTap(exitBtn, () => this.info && this.remove(this.info));
    // Buttons without the right stay visible but disabled, so a refused press is answered with a
    // tip.
    for (const button of [upBtn, downBtn, transBtn, exitBtn]) {
      this.addEnginEvent(button, "refused", () => showTip("family37"));
    }
    this.refreshOn([GEvent.FAMILY_MEMBER, GEvent.FAMILY_INFO], this.updateView);
    this.refreshOn([GEvent.SECT_ONEINFO], this.showAvatar);
  }

  protected override initData(): void {
    this.updateView();
    this.showAvatar();
  }

  /**
   * Searches the current list on every read and gives undefined once the uid is gone, so callers
   * should read it once and keep the result, as updateView does.
   */
  private get info(): GuildMember | undefined {
    return App.family.members.find(({ uid }) => uid === this.uid);
  }

  /** Whoever has left the guild has no card any more. */
  private updateView(): void {
    const { info } = this;
    if (!info) {
      this.dispose();
      return;
    }
    const { headIcon, nameTxt, capTxt, power, activityTxt, pdImg, worshipIcon } = this.parts;
    const { name, cap, stfd, pd } = info;
    nameTxt.text = name;
    capTxt.richText = Language.getString("public018", StringUtil.formatNumber_4(cap));
    power.update(cap);
    activityTxt.text = Language.getString("family124", stfd);
    // A smaller pd is a higher position, so only those above a plain member carry a mark, and
    // positionArt is asked for theirs alone.
    pdImg.visible = pd < Position.Member;
    if (pdImg.visible) pdImg.source = positionArt(pd);
    worshipIcon.visible = isWorshipped(info);
    headIcon.player = memberHead(info);
    this.showButtons(pd);
  }

  /** They follow the member's position, and are dim for a player without the right. */
  private showButtons(pd: number): void {
    // Whether a button shows depends on the member looked at; whether it can be pressed depends on
    // the player's own position.
    const { upBtn, downBtn, transBtn, exitBtn } = this.parts;
    const own = App.family.familyInfo.pd;
    // Promotion ends at deputy. The step from there to leader is the handing over, which has its
    // own button.
    upBtn.set({ visible: pd > Position.Deputy, enabled: mayAppoint(own, pd, pd - 1) });
    downBtn.set({
      visible: pd === Position.Deputy || pd === Position.Elder,
      enabled: mayAppoint(own, pd, pd + 1),
    });
    transBtn.set({ visible: pd === Position.Deputy, enabled: App.family.holds(Position.Leader) });
    // Officers show no such button, so they have to be demoted to plain members first.
    exitBtn.set({ visible: pd >= Position.Member, enabled: mayRemove(own, pd) });
  }

  private showAvatar(): void {
    // The figure may not have arrived when the card opens. The stage then stays as it is, and
    // SECT_ONEINFO leads here again.
    const look = App.family.figures.get(this.uid);
    if (look) FigureUtils.updateAvatar(look, this.parts.figure, HidePart.Mount);
  }

  /**
   * One step up is one less, so pd 4 asks for 3. A position without an entry in FULL is not tested
   * for room. A full one ends in a tip, and no question is put.
   */
  private promote({ uid, name, pd }: GuildMember): void {
    const next = pd - 1;
    const full = FULL[next];
    if (full && isPositionFull(App.family.members, next)) showTip(full);
    else this.ask("family56", [name, App.family.getNameByLevel(next)], () => FamilyMsgProxy.appoint(uid, next));
  }

  /**
   * Only the step from deputy to elder can meet a full position here. An elder becomes a plain
   * member, which is not tested for room.
   */
  private demote({ uid, name, pd }: GuildMember): void {
    const next = pd + 1;
    if (next === Position.Elder && isPositionFull(App.family.members, next)) showTip("family193");
    else
      this.ask("family_demote_ask", [name, App.family.getNameByLevel(next)], () => FamilyMsgProxy.appoint(uid, next));
  }

  private handOver({ uid, name }: GuildMember): void {
    this.ask("family_hand_over_ask", [name], () => FamilyMsgProxy.handOver(uid));
  }

  private remove({ uid, name }: GuildMember): void {
    this.ask("family_remove_ask", [name], () => FamilyMsgProxy.remove(uid));
  }

  /**
   * Names are chosen by players and the text is read as markup, so each word is escaped before it
   * goes in. A name with angle brackets then appears as typed and cannot restyle the question. The
   * request is sent only from the confirm callback.
   */
  private ask(key: string, words: readonly string[], confirm: () => void): void {
    Alert.show(Language.getString(key, ...words.map(escapeMarkup)), { confirm });
  }
}
