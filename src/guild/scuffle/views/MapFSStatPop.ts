/*
 * Shows two ranked lists, guilds above fighters, taken from App.fs.fmStat and App.fs.stat. While
 * the popup is open it asks for new figures every few seconds, and the two statistics events make
 * it read both lists again. Both kinds of row share one skin builder and one base class: the base
 * fills in rank, name, buff and figures, and each subclass picks these from its own row type. The
 * popup disposes of itself when the map's result comes or the scene is left.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { leaveUnnoted } from "@/core/net/openingRequests";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, escapeMarkup, list, type PartsOf, row, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  caption,
  colors,
  hint,
  linkButton,
  ONE_LINE,
  rowPlate,
  sectionHeading,
  spacing,
  valueText,
} from "@/widgets/theme";
import { FamilyScuffleMsgProxy } from "../FamilyScuffleMsgProxy";
import { type FighterStat, type GuildStat, ScuffleOp } from "../protocol";
import { MapFSBuffPop } from "./MapFSBuffPop";

/** The fight goes on behind the list. */
const REFRESH_SECONDS = 5;
/**
 * The height of the guild scroller; guilds that do not fit are reached by scrolling.
 */
const FIVE_GUILDS = 228;
/**
 * The figure width serves both the rows and the headings over the fighters, so changing it here
 * keeps the columns in line.
 */
const WIDTHS = { rank: 30, figure: 54 };
const figureText = () => valueText({ width: WIDTHS.figure, ...ONE_LINE });

/** The rank, the name and what stands below it, the buff and some figures. */
const statSkin = (id: string, figures: number) =>
  skin(id, () => {
    const rankTxt = valueText({ width: WIDTHS.rank, ...ONE_LINE });
    const nameTxt = valueText({ ...ONE_LINE, textAlign: "left", maxWidth: 150 });
    const guildTxt = caption({ ...ONE_LINE, maxWidth: 170 });
    const mvpMark = hint("lxw_mvp", { textColor: colors.textGold, bold: true });
    const buffBtn = linkButton();
    // One text for each figure: three in a fighter's row, one in a guild's.
    const figureTxts = Array.from({ length: figures }, figureText);
    const names = column({ flex: 1, gap: 0, align: "start" }, row({ gap: spacing.xs }, nameTxt, mvpMark), guildTxt);
    return {
      root: rowPlate({ gap: spacing.xs }, rankTxt, names, buffBtn, ...figureTxts),
      parts: { rankTxt, nameTxt, guildTxt, mvpMark, buffBtn, figureTxts },
    };
  });

type StatParts = PartsOf<ReturnType<typeof statSkin>>;

/**
 * A row needs only a buff here, because the tap on the buff button reads it. Everything else
 * reaches fill as arguments, so the two row types may name their fields differently.
 */
abstract class StatItem<Row extends { buff: number }> extends BaseItemRenderer<Row, StatParts> {
  protected override initEvent(): void {
    // Data and key are read at the tap, not when the handler is set. The row may hold other data
    // by then, and a subclass's buffKey gets its value only after the base constructor has run. A
    // row without data passes a buff of 0.
    this.onTap(this.parts.buffBtn, () => App.ui.popup(null, MapFSBuffPop, null, this.buffKey, this.data?.buff ?? 0));
  }

  protected abstract readonly buffKey: string;

  /**
   * Called from dataChanged of both subclasses. The figures are placed by position, so their order
   * must match the headings: k, h and s of a fighter go under kills, holds and the third caption.
   * The player's own guild, or fighters of it, stand out by colour.
   */
  protected fill(name: string, guild: number, buff: number, ...figures: readonly number[]): void {
    const { rankTxt, nameTxt, guildTxt, mvpMark, buffBtn, figureTxts } = this.parts;
    const isOwn = guild === App.playerVo.familyid;
    // The rank is just the place in the list, counted from 0: the row with index 0 shows 1 and
    // also carries the MVP mark. Nothing is sorted here, so the lists must arrive in order.
    rankTxt.text = String(this.itemIndex + 1);
    nameTxt.set({ text: name || Language.getString("public030"), textColor: isOwn ? colors.gain : colors.text });
    guildTxt.textColor = isOwn ? colors.gain : colors.textMuted;
    mvpMark.visible = this.itemIndex === 0;
    buffBtn.set({ visible: buff > 0, label: Language.getString("fs_buff", buff) });
    // A text for which no figure was passed shows 0.
    for (const [index, text] of figureTxts.entries()) text.text = String(figures[index] ?? 0);
  }
}

/** What a fighter has done. A tap on the name tells who that is. */
class MapFSStatItem extends StatItem<FighterStat> {
  protected override readonly buffKey = "fs_buff_fighter";

  constructor() {
    super(statSkin("MapFSStatItem", 3));
  }

  protected override initEvent(): void {
    super.initEvent();
    this.onTap(this.parts.nameTxt, () => App.chat.showPlayerInfoByUid(this.data?.u ?? 0));
  }

  protected override dataChanged({ n, fn, c, buff, k, h, s }: FighterStat): void {
    this.fill(n, c, buff, k, h, s);
    // The guild's name goes into rich text, so it is escaped first; otherwise characters in it
    // could be read as markup. A missing name is replaced by a stock text.
    this.parts.guildTxt.richText = Language.getString("public021", escapeMarkup(fn || Language.getString("public030")));
  }
}

class MapFSFamilyStatItem extends StatItem<GuildStat> {
  protected override readonly buffKey = "fs_buff_guild";

  constructor() {
    super(statSkin("MapFSFamilyStatItem", 1));
  }

  protected override dataChanged({ name, familyId, buff, score }: GuildStat): void {
    this.fill(name, familyId, buff, score);
    // A guild's own name already stands in nameTxt, so the line below it has nothing to show.
    this.parts.guildTxt.visible = false;
  }
}

const statPopSkin = skin("MapFSStatPop", () => {
  const guildList = list({ renderer: MapFSFamilyStatItem, gap: spacing.xs });
  const fighterList = list({ renderer: MapFSStatItem, gap: spacing.xs });
  const figure = (key: string) => caption(key, { width: WIDTHS.figure, ...ONE_LINE });
  // The first caption takes up the free width and pushes the other three to the right, above the
  // figures of the rows.
  const headings = row(
    { gap: spacing.xs, padding: [0, spacing.md] },
    caption("lxw_fighter", { flex: 1 }),
    ...["lxw_kills", "fs_holds", "soaring08"].map(figure),
  );
  const frameGroup = popGroup(
    "lxw_stats",
    sectionHeading("fs_guilds"),
    scroller({ height: FIVE_GUILDS }, guildList),
    sectionHeading("fs_fighters"),
    headings,
    scroller({ height: 330 }, fighterList),
  );
  return { root: frameGroup, parts: { frameGroup, guildList, fighterList } };
});

/** What all guilds and fighters have done so far. */
export class MapFSStatPop extends BasePopFrame<PartsOf<typeof statPopSkin>> {
  constructor() {
    super("MapFSStatPop", statPopSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.MAP_RESULT, GEvent.SCENE_LEAVE], this.dispose);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.FAMILY_SCUFFLE_FM_STAT, GEvent.FAMILY_SCUFFLE_PER_STAT], this.updateView);
    this.addGevent(QVEvent.HEARTBEAT, () => {
      // Asks only in seconds that 5 divides: at second 40 and again at 45, but not from 41 to 44.
      if (App.clock.serverSecond % REFRESH_SECONDS === 0) this.ask();
    });
    // The first request goes out at once and does not wait for the next fifth second. Until new
    // figures come, updateView shows what App.fs already holds.
    leaveUnnoted(() => this.ask());
    this.updateView();
  }

  private ask(): void {
    FamilyScuffleMsgProxy.requestFamilyScuffle(ScuffleOp.Stats);
  }

  private updateView(): void {
    // Each update hands over a new array, so the lists on screen never share one with App.fs.
    this.parts.guildList.items = [...App.fs.fmStat];
    this.parts.fighterList.items = [...App.fs.stat];
  }
}
