/*
 * Builds a player's plate upward from the origin: health bar, name, a line for partner or owner,
 * then the title. updateData keeps the record and redraws everything from it, while most of the
 * smaller update methods redraw one piece from the kept record. The traits of the current scene
 * decide whether the prefix and title are left out and whether camps or guilds colour the name.
 * Health changes pass through the bar first, and the danger mark then follows what the bar shows.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { DisplayQuality } from "@/core/settings/protocol";
import { Language } from "@/core/text/Language";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { Bitmap, Image, resources, type TextField, Tween } from "@/engine";
import { traitsHere } from "../../scene/sceneTypes";
import { AvatarName } from "./AvatarName";
import { HealthBar } from "./HealthBar";
import type { PlateRecord } from "./PlateRecord";
import { PlateTitle } from "./PlateTitle";
import { centre, plateStyles, plateText, sideColors } from "./plateText";
import { rebirthStyle } from "./rebirthStyle";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The title that everyone wears in the opening scene. */
    NEW_PLAYER_APPELL?: number;
  }
}

const FILL_INSET = { x: 3, y: 2 };
const NAME_RISE = 15;
const LINE_HEIGHT = 20;
const TITLE_GAP = 2;
const CAMP_MARK = { size: 16, x: -15, y: -1 };
const RED_CAMP = 1;
/** Beats behind the bar of a player with no more than this share of life. */
const DANGER = { life: 0.25, faded: 0.25, beatMs: 320 };

/** A player's plate: health, name with the stage of rebirth, partner or owner, title, and the side taken in a war. */
export class RoleName extends AvatarName {
  readonly bar = this.addChildAt(new HealthBar("main_json.hp_role_bg_png", "main_json.hp_role_png", FILL_INSET), 0);
  private readonly title = this.addChild(new PlateTitle());
  private partnerLine?: TextField;
  private ownerLine?: TextField;
  private campMark?: Image;
  private danger?: Bitmap;

  constructor() {
    super();
    this.bar.y = -this.bar.background.height;
    // With a bar 10 high, the bar starts at -10 and the name at -25. Showing a name later changes
    // only its x, so this height lasts.
    this.nameText.y = this.bar.y - NAME_RISE;
    // The title goes with the display quality.
    listenWhileAlive(this, [GEvent.GAME_SETTING_INFO], this.updateAppell);
  }

  override updateData(record: PlateRecord): void {
    super.updateData(record);
    // Goes before the camp and guild steps, since it sets the name's colours, which they override,
    // and its width, from which the camp mark is placed.
    this.updateTurnup();
    this.updatePartner();
    this.updateOwnerName();
    this.updateAppell();
    this.updateCampIcon();
    this.updateCampNameTextColor(record);
    this.updateHp(true);
  }

  override updateHp(force = false): void {
    this.bar.showHealth(this._avo?.attr, force);
    this.warnOfDanger();
  }

  setProgress(progress: number, force = false): void {
    this.bar.setProgress(progress, force);
    this.warnOfDanger();
  }

  updateTurnup(): void {
    const { id, name = "", relife = 0 } = this._avo ?? {};
    // The player's own grade comes from the live player data, that of others from their record.
    const style = rebirthStyle(id === App.playerVo.uid ? App.player.revolveLifeInfo.grade : relife);
    if (!style) return;
    const { prefix, ...colors } = style;
    this.nameText.set(colors);
    // Starts from the record's bare name each time, so repeated calls do not pile up prefixes.
    this.showName(prefix && !traitsHere().crowded ? Language.getString("turnup024_100", prefix, name) : name);
  }

  updatePartner(): void {
    this.partnerLine = this.relationLine(this.partnerLine, "CP73", this._avo?.partnerName);
    this.placeTitle();
  }

  updateOwnerName(): void {
    this.ownerLine = this.relationLine(this.ownerLine, "ff_63", this._avo?.ownerName);
    this.placeTitle();
  }

  updateAppell(): void {
    const record = this._avo;
    // The settings event can arrive before any record does; then there is nothing to update.
    if (!record?.isRole) return;
    if (App.gamesetting.displayqua < DisplayQuality.Middle || traitsHere().crowded) {
      this.clearAppell();
      return;
    }
    // This writes to the record itself, so the title stays in it after the call.
    if (record.isPlayer && !App.playerVo.newbie) record.apid = StaticData.NEW_PLAYER_APPELL;
    this.title.show(record.apid ?? 0);
  }

  clearAppell(): void {
    this.title.show(0);
  }

  updateCampIcon(): void {
    if (traitsHere().sides !== "camp") {
      this.campMark?.dispose();
      this.campMark = undefined;
      return;
    }
    // Any camp but 1, even a missing one, is shown as blue.
    const isRed = this._avo?.camp === RED_CAMP;
    this.nameText.set(isRed ? sideColors.red : sideColors.blue);
    this.campMark ??= this.addChild(new Image().set({ width: CAMP_MARK.size, height: CAMP_MARK.size }));
    this.campMark.source = `lingxiaowarmap_json.lxwm_logo_${isRed ? 1 : 2}_png`;
    // Measured from the left edge of the centred name, so the name must already have its final
    // text.
    this.campMark.set({ x: this.nameText.x + CAMP_MARK.x, y: this.nameText.y + CAMP_MARK.y });
  }

  /** Anybody may change guilds while he fights. */
  updateCampNameTextColor({ isRole, uid, familyid }: PlateRecord): void {
    if (traitsHere().sides !== "guild" || !isRole || uid === App.playerVo.uid) return;
    // A player without a guild is no foe: he keeps his name's colours and gets the plain bar.
    const isFoe = Boolean(familyid) && familyid !== App.playerVo.familyid;
    if (familyid) this.nameText.set(isFoe ? sideColors.red : sideColors.blue);
    this.bar.fill.texture = resources.getTexture(`main_json.hp_role${isFoe ? "1" : ""}_png`) ?? null;
  }

  /** Makes, rewrites or removes the line above the name. */
  private relationLine(line: TextField | undefined, textKey: string, name?: string): TextField | undefined {
    // The caller must store the result, or it would hold on to a disposed line.
    if (!name) {
      line?.dispose();
      return undefined;
    }
    const shown = line ?? this.addChild(plateText(plateStyles.relation));
    shown.set({ text: Language.getString(textKey, name), y: this.nameText.y - LINE_HEIGHT });
    centre(shown);
    return shown;
  }

  private warnOfDanger(): void {
    const { progress, y, background } = this.bar;
    // Reads the share the bar shows, not the raw health: an unforced fall from 0.27 to 0.24 is too
    // small to redraw, so no mark appears yet. At 0 the mark goes.
    const isInDanger = progress > 0 && progress <= DANGER.life;
    // Leaves a running beat alone, which would otherwise start over at each health change.
    if (isInDanger === (this.danger !== undefined)) return;
    this.danger?.dispose();
    this.danger = undefined;
    if (!isInDanger) return;
    this.danger = this.addChildAt(new Bitmap(resources.getTexture("main_json.hp_danger_png")), 0);
    this.danger.y = y + (background.height - this.danger.height) / 2;
    centre(this.danger);
    Tween.get(this.danger, { loop: true }).to({ alpha: DANGER.faded }, DANGER.beatMs).to({ alpha: 1 }, DANGER.beatMs);
  }

  private placeTitle(): void {
    // Both relation lines sit at the same height, so either will do. With the name at -25, such a
    // line is at -45 and the title's foot at -47; without one, the foot is at -27.
    this.title.y = (this.partnerLine ?? this.ownerLine ?? this.nameText).y - TITLE_GAP;
  }
}
