/*
 * Keeps two cards over a boss map up to date: the owner's, read from `map.belong`, and the
 * rival's, chosen by `getcurEnemyId`. A refresh first adds the current attackers to `_hateList`,
 * then draws the owner, then the rival, so that the choice already knows the newest attackers. A
 * tap on a card changes nothing here but dispatches `MAP_SELECTED_FOE` with the player shown.
 * `ManyBossBelongView` keeps this flow and narrows it through `showsNear` and
 * `__otherPlayersHandler`.
 */
import { hpBarArt } from "@/battle/hud/hudArt";
import type { RoleHandler } from "@/battle/units/RoleHandler";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";
import { inPercent } from "@/core/utils/shares";
import { escapeMarkup, type PartsOf } from "@/engine";
import { clamp } from "@/engine/math";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { MapNews } from "@/world/effects/MapNews";
import type { BossBelong } from "@/world/map/protocol";
import type { BossMapObiter, MapPanel } from "../boss/BossMapObiter";
import { MuitFoeListFrame } from "./MuitFoeListFrame";
import { ultimateBlongSkin } from "./UltimateBlongView.skin";

/** Whether both are of one guild. 0 is no guild. */
export function isGuildMate(guild: number | undefined): boolean {
  // Without the first test, two players who both have guild 0 would pass for mates.
  return Boolean(guild) && guild === App.playerVo.familyid;
}

/**
 * Rounded down, so 1999 of 2000 gives 99, and 5 of 2000 gives 0 although the fighter still stands.
 * A fallen one gives 0 whatever life his data still holds.
 */
export function percentOfLife({ data: { attr }, isDie }: RoleHandler): number {
  return isDie ? 0 : clamp(Math.floor(inPercent(attr.lefthp, attr.hp)), 0, 100);
}

/** The light behind the head of a friend or of a foe. */
const sideGround = (isFriend: boolean): string => `map_json.map_${isFriend ? "blue" : "red"}_bg_png`;

/** Who owns the boss that the player fights, and who of the others is after the player, with a tap to turn on either. */
export class UltimateBlongView extends BaseUI<PartsOf<typeof ultimateBlongSkin>> implements MapPanel {
  /** The players who have struck this one, in the order of their blows. */
  protected readonly _hateList: number[] = [];
  /**
   * The target or attacker last settled on, 0 for none. It outlives the call, so that the card
   * stays with one enemy. An owner or a bystander returned for want of an attacker is not stored
   * here.
   */
  private _curEnemyId = 0;
  /**
   * The attacker for whom the button to strike back was last offered.
   */
  private _preEnemId = 0;
  /** Whom the rival's panel shows. */
  private rivalId = 0;
  private readonly news = new MapNews();

  constructor(protected readonly map: BossMapObiter) {
    super("UltimateBlongView", ultimateBlongSkin);
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  override dispose(): void {
    this.news.dispose();
    super.dispose();
  }

  refresh(): void {
    // A call that comes too early is dropped, and `initData` makes up for it with a refresh of its
    // own.
    if (!this.initFinish) return;
    for (const uid of this.map.hate.attackers) this.pushHate(uid);
    this.updateBelong();
    this.updateNear();
  }

  /**
   * A second blow changes nothing, so a player keeps the place of his first. Nobody is removed
   * here: that happens in `getcurEnemyId`, when the current enemy has fallen or left.
   */
  pushHate(uid: number): void {
    if (!this._hateList.includes(uid)) this._hateList.push(uid);
  }

  /** Of those who could be fought: whom the player fights, who struck first, the boss's owner, or anybody. */
  getcurEnemyId(): number {
    // For somebody who is not on the map the comparison is with undefined, so he counts as not
    // alive.
    const alive = (id: number) => this.map._roleDict.get(id)?.isDie === false;
    const target = this.map.target?.data.id ?? 0;
    if (alive(target)) this._curEnemyId = target;
    // Whoever has fallen or left makes way for the next.
    if (!alive(this._curEnemyId)) {
      const place = this._hateList.indexOf(this._curEnemyId);
      // A target who never struck is not in the list. Without the test, a splice at -1 would
      // remove the last attacker instead.
      if (place >= 0) this._hateList.splice(place, 1);
      this._curEnemyId = 0;
    }
    // An enemy who has struck stays the choice even if others struck before him. With 7 and 9 in
    // the list and 9 as target, 9 is returned; once 9 falls he is taken out, and the search below
    // finds 7. A target who has not struck comes after living attackers and the owner.
    if (this._curEnemyId && this._hateList.includes(this._curEnemyId)) return this._curEnemyId;
    const attacker = this._hateList.find(alive);
    // If no attacker is alive, the latest one still on the map is taken up although he has fallen.
    // He is returned only if the owner does not come first.
    if (attacker) this._curEnemyId = attacker;
    else this._curEnemyId = this._hateList.findLast((id) => this.map._roleDict.has(id)) ?? this._curEnemyId;
    if (attacker) return attacker;
    const { uid: owner = 0, familyid } = this.map.belong ?? {};
    // The owner need only be on the map: a fallen one is still shown, with an empty bar.
    if (this.map._roleDict.has(owner) && !isGuildMate(familyid)) return owner;
    if (this._curEnemyId) return this._curEnemyId;
    return [...this.map._roleDict].find(([id, role]) => alive(id) && !isGuildMate(role.data.familyid))?.[0] ?? 0;
  }

  protected override initEvent(): void {
    const { atkBtn, headView1, backBtn, headView2, arrowGroup1, arrowGroup2, tipGroup } = this.parts;
    for (const target of [atkBtn, headView1]) this.onTap(target, this.__atkBelongHandler);
    for (const target of [backBtn, headView2]) this.onTap(target, this.__lootBackHandler);
    // Opens only while the boss has an owner. `updateBelong` closes it when the owner is gone from
    // the map.
    this.onTap(arrowGroup1, () => tipGroup.set({ visible: !tipGroup.visible && Boolean(this.map.belong?.uid) }));
    this.onTap(arrowGroup2, this.__otherPlayersHandler);
    this.addGevent(GEvent.MAP_DEMON_SHOW, ({ id }: { id: number }) => this.announceOwner(this.map.ownerOf(id)));
    this.refreshOn([GEvent.MAP_ADD_ROLE, GEvent.MAP_REMOVE_ROLE, GEvent.MAP_ROLE_HP, GEvent.MAP_ATTACK], this.refresh);
  }

  protected override initData(): void {
    TweenPlugin.showBtmToTopTween(this);
    this.refresh();
  }

  protected updateBelong(): void {
    const { colorBg1, headView1, nameTxt, mhpPro1, hpPro1, atkBtn, _atkMC, tipGroup, capTxt, guildTxt } = this.parts;
    const belong = this.map.belong;
    const isOwn = belong?.uid === App.playerVo.uid;
    // Undefined for an owner who is not on the map: his head and name are then shown without a
    // bar.
    const role = isOwn ? App.player.playerHandler : this.map._roleDict.get(belong?.uid ?? 0);
    // Hidden first, so that the early return below leaves nothing over from the last owner and the
    // later steps only turn things on.
    for (const part of [mhpPro1, hpPro1, atkBtn, _atkMC]) part.visible = false;
    const isFriend = isOwn || isGuildMate(belong?.familyid);
    colorBg1.source = belong?.uid ? sideGround(isFriend) : "";
    headView1.player = belong?.uid ? belong : {};
    nameTxt.text = (belong?.uid && belong.name) || Language.getString("rank10");
    // A boss that nobody owns gets a full jade bar.
    if (!belong?.uid) mhpPro1.set({ visible: true, value: mhpPro1.maximum });
    if (!belong?.uid || !role) {
      tipGroup.visible = false;
      return;
    }
    (isFriend ? mhpPro1 : hpPro1).set({ visible: true, value: percentOfLife(role) });
    capTxt.richText = Language.getString("public018", StringUtil.formatNumber_3(role.data.cap));
    guildTxt.richText = Language.getString("chat60", this.guildOf(belong));
    // For the player's own boss the mark and the button stay hidden, as he cannot turn on himself.
    if (!isOwn) this.updateAtkEffect(belong, role.isDie);
  }

  protected updateNear(): void {
    const { group2, colorBg2, headView2, nameTxt2, hpPro2 } = this.parts;
    // Kept for `__lootBackHandler`, so that a tap goes to the player on the card and not to a
    // newer choice.
    this.rivalId = this.getcurEnemyId();
    const enemy = this.map._roleDict.get(this.rivalId);
    const showsRival = this.showsNear(enemy);
    // Must come before `visible` is set: the card slides in when it appears, not at each refresh.
    if (showsRival && !group2.visible) TweenPlugin.showBtmToTopTween(group2);
    group2.visible = showsRival;
    this.displayBackBtn(enemy);
    // Stands after `displayBackBtn`, which has to clear the button and the mark when no rival is
    // left.
    if (!enemy) return;
    colorBg2.source = sideGround(isGuildMate(enemy.data.familyid));
    headView2.player = enemy.data;
    nameTxt2.text = enemy.data.name;
    hpPro2.value = percentOfLife(enemy);
  }

  protected showsNear(enemy: RoleHandler | undefined): boolean {
    return enemy !== undefined;
  }

  protected __otherPlayersHandler(): void {
    // Passed as a function, so that the list can read who is there whenever it asks.
    this.listFoes(() => [...this.map._roleDict.values()]);
  }

  protected listFoes(rolesThere: () => readonly RoleHandler[]): void {
    App.ui.popup(null, MuitFoeListFrame, null, rolesThere);
  }

  /**
   * The result goes into rich text and is therefore escaped. A player without a guild, or one who
   * is no longer on the map, gets the general wording.
   */
  private guildOf({ uid = 0 }: BossBelong): string {
    const guild = uid === App.playerVo.uid ? App.family.familyInfo.n : this.map._roleDict.get(uid)?.data.familyn;
    return escapeMarkup(guild || Language.getString("public030"));
  }

  /** The boss has fallen: who takes its treasure, and for which guild. */
  private announceOwner(owner: BossBelong | undefined): void {
    if (!owner?.uid) return;
    const isFriend = owner.uid === App.playerVo.uid || isGuildMate(owner.familyid);
    // Escaped because a name with markup characters would break the tag around it.
    const name = `<font color=${isFriend ? Color.s48deff : Color.sff2d2d}>${escapeMarkup(owner.name ?? "")}</font>`;
    const guild = Language.getString("jewelbowl12", this.guildOf(owner));
    this.news.tell(Language.getString("map_boss_taken", name, guild), hpBarArt("hp_reward"));
  }

  /** Offered once for each new attacker, and not while the player is at him. */
  private displayBackBtn(enemy: RoleHandler | undefined): void {
    const { backBtn, _backMC } = this.parts;
    const id = enemy?.data.id ?? 0;
    const isFought = enemy !== undefined && this.map.target === enemy;
    _backMC.visible = isFought;
    if (!enemy || enemy.isDie || isFought) {
      backBtn.visible = false;
    } else if (id !== this._preEnemId && this._hateList.includes(id)) {
      // From now on a refresh with the same enemy enters neither branch and leaves the button as
      // it is. Once a fight with him has hidden it, it stays hidden for him until another attacker
      // has been offered.
      this._preEnemId = id;
      backBtn.visible = true;
    }
  }

  /** Nobody is offered an owner who has fallen. */
  private updateAtkEffect({ uid, familyid }: BossBelong, isDie: boolean): void {
    const { atkBtn, _atkMC } = this.parts;
    _atkMC.visible = this.map.target?.data.id === uid;
    // Gives way to the mark while the player is fighting the owner.
    atkBtn.visible = !_atkMC.visible && !isDie && !isGuildMate(familyid);
  }

  private __atkBelongHandler(): void {
    const { uid = 0, familyid } = this.map.belong ?? {};
    // An owner who is not on the map cannot be selected, so the tap does nothing.
    if (!this.map._roleDict.has(uid)) return;
    if (isGuildMate(familyid)) showTip("devil8");
    else DispatcherManager.dispatch(GEvent.MAP_SELECTED_FOE, { id: uid, familyid });
  }

  private __lootBackHandler(): void {
    // The rival may have left since the last refresh.
    const enemy = this.map._roleDict.get(this.rivalId);
    if (enemy) DispatcherManager.dispatch(GEvent.MAP_SELECTED_FOE, enemy.data);
  }
}

/** Shows the rival only while the player is under attack, and lists only those who attack. */
export class ManyBossBelongView extends UltimateBlongView {
  protected override showsNear(enemy: RoleHandler | undefined): boolean {
    // `getcurEnemyId` can still name the owner or a bystander when nobody attacks, so the card
    // needs this further test.
    return super.showsNear(enemy) && this.map.hate.attackers.length > 0;
  }

  protected override __otherPlayersHandler(): void {
    const { attackers } = this.map.hate;
    // Attackers who are no longer on the map turn into empty arrays and drop out.
    this.listFoes(() => attackers.flatMap((uid) => this.map._roleDict.get(uid) ?? []));
  }
}
