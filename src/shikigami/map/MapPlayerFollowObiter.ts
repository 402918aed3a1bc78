/*
 * Ties the player's companions and pet to the game's events. Joining an owner registers the
 * controller on `App` and adds two listeners: a line-up event hands the current companions to the
 * base class, and a model change creates, updates or removes the pet. Disposal takes all of this
 * back.
 */
import { BattleAvo } from "@/battle/records/BattleAvo";
import type { PlayerSKillAI } from "@/battle/skills/PlayerSKillAI";
import { PetHandler } from "@/battle/units/PetHandler";
import type { RoleHandler } from "@/battle/units/RoleHandler";
import { FightEffects } from "@/battle/visuals/FightEffects";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GEventHandler } from "@/core/events/GEventHandler";
import { MapCastFollowObiter } from "./MapCastFollowObiter";

declare module "@/core/App" {
  interface AppMembers {
    /** The follow controller of the player, while a map has one. */
    skgmfollow: MapPlayerFollowObiter | undefined;
  }
}

/** The player's follow controller. It keeps up with the line-up, and brings the pet along. */
export class MapPlayerFollowObiter extends MapCastFollowObiter {
  protected readonly treaSkillAi = App.treaSkillAi;
  private readonly events = new GEventHandler();
  private pet: PetHandler | undefined;
  /** Whoever joins from now on is new to the line-up, and makes an entrance. */
  private isUnderWay = false;

  protected get skillAi(): PlayerSKillAI {
    return App.skillai;
  }

  override summonSkgmOver(slot: number): void {
    super.summonSkgmOver(slot);
    const skill = App.skgmSkillai.callSvoDict.get(slot);
    // A slot without an entry in the dictionary has no flag to lower.
    if (skill) skill.calling = false;
  }

  override dispose(): void {
    super.dispose();
    this.events.dispose();
    this.pet?.dispose();
    this.pet = undefined;
    // Another controller may have joined in the meantime, and its registration must survive the
    // disposal of this one.
    if (App.skgmfollow === this) App.skgmfollow = undefined;
  }

  protected override join(owner: RoleHandler): void {
    super.join(owner);
    App.skgmfollow = this;
    this.events.addGevent(GEvent.SHIKIGAMI_ATTR, this.__lineUpHandler, this);
    this.events.addGevent(GEvent.PLAYER_MODEL_CHANGE, this.updatePet, this);
    this.updatePet();
  }

  protected override getShoweff(): string | undefined {
    return this.isUnderWay ? FightEffects.SHOW_EFFECT : undefined;
  }

  private __lineUpHandler(): void {
    this.isUnderWay = true;
    this.updateShikigami(App.companions.warShikigamis);
  }

  private updatePet(): void {
    const owner = this._role;
    const model = App.player.model.pet;
    if (!owner || !model) {
      this.pet?.dispose();
      this.pet = undefined;
      return;
    }
    // The right side runs only while there is no pet, so a later model change keeps the handler
    // and its record. That is why the next line sets the model again: for an existing pet it is
    // the only place where the new one arrives.
    this.pet ??= PetHandler.behind(owner, Object.assign(new BattleAvo(), { model }));
    this.pet.data.model = model;
    this.pet.updateModel();
  }
}
