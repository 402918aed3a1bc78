/*
 * Lists the arena's bosses and shows for each whether it stands or which guild has felled it.
 * Opening the popup asks the server for the record, and the event that follows a change redraws
 * the list. The rows take the guild names straight from App.fs.bossRecord, so the list's items are
 * just the fixed bosses.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { leaveUnnoted } from "@/core/net/openingRequests";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, escapeMarkup, image, list, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, heading, rowPlate, spacing, stamp } from "@/widgets/theme";
import { ARENA_BOSSES, type ArenaBoss } from "../arena";
import { FamilyScuffleMsgProxy } from "../FamilyScuffleMsgProxy";
import { ScuffleOp } from "../protocol";

const recordItemSkin = skin("MapFSRecordItem", () => {
  const icon = image(undefined, { width: 64, height: 64 });
  const nameTxt = heading();
  const guildTxt = caption();
  const fallenImg = stamp("fs_4", "grey");
  return {
    root: rowPlate(icon, column({ flex: 1, gap: spacing.xs }, nameTxt, guildTxt), fallenImg),
    parts: { icon, nameTxt, guildTxt, fallenImg },
  };
});

/** A boss of the arena, and the guild that has felled it. */
class MapFSRecordItem extends BaseItemRenderer<ArenaBoss, PartsOf<typeof recordItemSkin>> {
  constructor() {
    super(recordItemSkin);
  }

  protected override dataChanged({ nodeType, head }: ArenaBoss): void {
    const { icon, nameTxt, guildTxt, fallenImg } = this.parts;
    // The record is keyed by nodeType, not by the boss's id; no entry means that the boss still
    // stands.
    const guild = App.fs.bossRecord[nodeType];
    // The empty list matters: it clears the grey from an icon when its row is drawn again for a
    // standing boss.
    icon.set({ source: IconManager.getBossHeadIconById(head), filters: guild ? [UIFilter.getGrayFilter()] : [] });
    nameTxt.text = Language.getString(`fs_boss_${nodeType}`);
    // The guild's name goes into rich text and must be escaped first.
    guildTxt.richText = guild ? Language.getString("map18", escapeMarkup(guild)) : Language.getString("fs_stands");
    fallenImg.visible = guild !== undefined;
  }
}

const recordSkin = skin("MapFSRecordPop", () => {
  const bossList = list({ renderer: MapFSRecordItem, gap: spacing.xs });
  const frameGroup = popGroup("crossarena15", caption("fs_record_how", { textAlign: "center" }), bossList);
  return { root: frameGroup, parts: { frameGroup, bossList } };
});

/** Which guild has felled which boss. */
export class MapFSRecordPop extends BasePopFrame<PartsOf<typeof recordSkin>> {
  constructor() {
    super("MapFSRecordPop", recordSkin);
  }

  /**
   * Closes with the battle, whether by its result or by leaving the scene.
   */
  protected override initEvent(): void {
    this.refreshOn([GEvent.MAP_RESULT, GEvent.SCENE_LEAVE], this.dispose);
  }

  /**
   * Listens before it asks, so the answer can't slip by, and meanwhile draws what is already
   * known.
   */
  protected override initData(): void {
    this.refreshOn([GEvent.FAMILY_SCUFFLE_BOSS_RECORD], this.updateView);
    leaveUnnoted(() => FamilyScuffleMsgProxy.requestFamilyScuffle(ScuffleOp.BossRecord));
    this.updateView();
  }

  /**
   * The bosses never change, only the record behind them, so a redraw means handing the list its
   * items again. The copy keeps the shared read-only array out of the list's hands.
   */
  private updateView(): void {
    this.parts.bossList.items = [...ARENA_BOSSES];
  }
}
