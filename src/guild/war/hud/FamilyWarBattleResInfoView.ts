/*
 * Shows a ranking of kills for both guilds side by side. On opening, the popup subscribes to the
 * kill list and then asks the server for it; rows appear when FAMILY_WAR_KILL_INFO brings a list.
 * `killerPairs` sorts each guild by kills and joins equal ranks into one row, so the two names in
 * a row share a rank and need not have fought each other. Nothing is stored between events: each
 * list replaces the rows before it.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { Color } from "@/core/utils/Color";
import { sequence } from "@/core/utils/lists";
import { CENTER, FILL, group, image, list, type PartsOf, row, scroller, skin } from "@/engine";
import { escapeMarkup } from "@/engine/text/markup";
import { FamilyMsgProxy } from "@/guild/model/FamilyMsgProxy";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { colors, heading, hint, ONE_LINE, rowPlate, spacing, valueText } from "@/widgets/theme";
import { GuildWarOp, type KillList, type WarKiller } from "../protocol";
import { GUILD_WAR_SCENES } from "../rules";

const VERSUS = { width: 42, height: 44 };
const LIGHT = { scaleX: 0.3, scaleY: 0.3 };

/**
 * One rank of both guilds. A side is missing when its guild has fewer fighters in the list than
 * the other.
 */
interface KillerPair {
  own?: WarKiller;
  enemy?: WarKiller;
}

const rowSkin = skin("FamilyWarBattleResInfoItem", () => {
  const half = () => {
    const mvpImg = hint("lxw_mvp", { textColor: colors.textGold, bold: true });
    const nameTxt = valueText({ ...ONE_LINE, textAlign: "left", flex: 1 });
    const killTxt = valueText({ ...ONE_LINE, width: 36 });
    return { view: row({ gap: spacing.xs, left: 0, right: 0 }, nameTxt, mvpImg, killTxt), mvpImg, nameTxt, killTxt };
  };
  const halves = [half(), half()];
  // The outer group keeps the width and height of a half, while `view` inside it is what gets
  // hidden. The other half therefore stays in its place when one side is empty.
  const root = rowPlate({ gap: spacing.md }, ...halves.map(({ view }) => group({ flex: 1, height: 26 }, view)));
  return {
    root,
    parts: {
      sideGroup: halves.map(({ view }) => view),
      mvpImg: halves.map(({ mvpImg }) => mvpImg),
      nameTxt: halves.map(({ nameTxt }) => nameTxt),
      killTxt: halves.map(({ killTxt }) => killTxt),
    },
  };
});

/** The fighters of both guilds who hold the same place. */
class FamilyWarBattleResInfoItem extends BaseItemRenderer<KillerPair, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override dataChanged({ own, enemy }: KillerPair): void {
    const { sideGroup, mvpImg, nameTxt, killTxt } = this.parts;
    for (const [side, killer] of [own, enemy].entries()) {
      // Set in both directions, so a half hidden for an earlier pair comes back. The texts of a
      // hidden half are left as they were.
      sideGroup[side]?.set({ visible: killer !== undefined });
      if (!killer) continue;
      const color = killer.uid === App.playerVo.uid ? Color.H : Color.B;
      // Escaped because the label reads markup, and a name may contain such signs.
      nameTxt[side]?.set({ richText: `<font color=${color}>${escapeMarkup(killer.name)}</font>` });
      killTxt[side]?.set({ text: String(killer.kc ?? 0) });
      // The rows are sorted by kills, so the first one holds the best of each guild. Both sides
      // can carry the mark at once, but nobody does with zero kills.
      mvpImg[side]?.set({ visible: this.itemIndex === 0 && (killer.kc ?? 0) > 0 });
    }
  }
}

/**
 * Sorts a copy, since `sort` works in place and would reorder the list that came with the event. A
 * missing `kc` counts as 0, equal counts keep their order, and a missing guild gives an empty
 * list.
 */
const byKills = (killers: readonly WarKiller[] = []): WarKiller[] =>
  [...killers].sort((a, b) => (b.kc ?? 0) - (a.kc ?? 0));

/** By place, the player's guild against the other. */
export function killerPairs(list: KillList, guildId: number): KillerPair[] {
  // The keys of the list are guild ids as strings, hence `Number(id)`. The other guild is found as
  // the one whose key is not `guildId`. With guild 12, kills of 3 and 5 under "12" and one fighter
  // with 1 under "40", own becomes 5, 3 and enemy becomes 1.
  const [own, enemy] = [
    byKills(list[guildId]),
    byKills(Object.entries(list).findLast(([id]) => Number(id) !== guildId)?.[1]),
  ];
  // Runs to the length of the longer list; past its end the shorter one yields undefined. The
  // example above gives two rows, 5 against 1 and 3 against nobody.
  return sequence(Math.max(own.length, enemy.length)).map((place) => ({ own: own[place], enemy: enemy[place] }));
}

const viewSkin = skin("FamilyWarBattleResInfoView", () => {
  const killers = list({ renderer: FamilyWarBattleResInfoItem, gap: spacing.xs });
  const side = { flex: 1, textAlign: "center" } as const;
  const versus = group(
    VERSUS,
    loopingEffect({ ...CENTER, ...LIGHT, key: EffectData.js_guang }),
    image("kit_json.kit_versus_png", FILL),
  );
  const sides = row(heading("guild_war_own", side), versus, heading("guild_war_foe", side));
  const frameGroup = popGroup("guild_war_kills", sides, scroller({ height: 520 }, killers));
  return { root: frameGroup, parts: { frameGroup, killers } };
});

/** Who of both guilds has felled how many. */
export class FamilyWarBattleResInfoView extends BasePopFrame<PartsOf<typeof viewSkin>> {
  constructor() {
    super("FamilyWarBattleResInfoView", viewSkin);
  }

  protected override initData(): void {
    // The list comes as the argument of the event. Without a guild id, 0 is used as the key.
    this.addGevent(GEvent.FAMILY_WAR_KILL_INFO, (kills) => {
      this.parts.killers.items = killerPairs(kills, App.family.familyInfo.id ?? 0);
    });
    // A switch between the war's own scenes leaves the popup open; any other scene closes it.
    this.addGevent(QVEvent.SCENE_SWITCH, (_mapId, type) => {
      if (!GUILD_WAR_SCENES.some((scene) => scene === type)) this.dispose();
    });
    // Sent last, when the listener for the list is already in place.
    FamilyMsgProxy.sendFamily(GuildWarOp.Kills);
  }
}
