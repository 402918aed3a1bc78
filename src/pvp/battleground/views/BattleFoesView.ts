/*
 * Builds the panel of foes beside a battle map. Three slots each hold a function that finds their
 * foe, and every refresh runs these again, so no slot depends on a stored role. Kill news feeds
 * the revenge list, which decides the first slot and the blaze on the second. A tap on a slot
 * opens a tip with the details of its foe, which is renewed with the slots.
 */
import type { RoleHandler } from "@/battle/units/RoleHandler";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, escapeMarkup, type PartsOf, row, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { caption, glassPanel, smallButton, spacing } from "@/widgets/theme";
import { MapEmoticonView } from "@/world/chat/MapEmoticonView";
import { MapNews } from "@/world/effects/MapNews";
import { BattleEffect } from "../battleEffects";
import type { MapBattlegroundObiter } from "../MapBattlegroundObiter";
import type { Combatant, KillNews } from "../protocol";
import { RevengeList } from "../RevengeList";
import { FoeSlot } from "./FoeSlot";
import { MapLXWarFoeListPop } from "./MapLXWarFoeListPop";

const foesSkin = skin("BattleFoesView", () => {
  const [nameTxt, capTxt, guildTxt] = [caption(), caption(), caption()];
  const tipGroup = glassPanel({ padding: spacing.sm, visible: false }, nameTxt, capTxt, guildTxt);
  const slots = column({ gap: spacing.xs, align: "start" });
  const listBtn = smallButton("map4");
  const tools = row({ gap: spacing.sm }, listBtn);
  return {
    root: column({ left: 6, bottom: 330, gap: spacing.xs, align: "start" }, tipGroup, slots, tools),
    parts: { nameTxt, capTxt, guildTxt, tipGroup, slots, tools, listBtn },
  };
});

/**
 * At the left edge of a battle: the foe to take revenge on, the present opponent, the owner of a contested boss or
 * else the foe with the least life, the list of all, the emoticons, and the news of who has felled whom.
 */
export class BattleFoesView extends BaseUI<PartsOf<typeof foesSkin>> {
  readonly revenge = new RevengeList();
  private readonly news = new MapNews();
  /**
   * The order matters: revenge first, then the opponent, then the boss owner or the weakest foe.
   * The constructor and the refresh both pick slots by position.
   */
  private readonly slots: FoeSlot[];
  /** Whose details show. */
  private told: FoeSlot | undefined;

  constructor(
    id: string,
    private readonly map: MapBattlegroundObiter,
  ) {
    super(id, foesSkin);
    const slot = (titleKey: string, find: () => RoleHandler | undefined) =>
      new FoeSlot(titleKey, find, (told) => this.toggleTip(told));
    // The third slot is chosen once, by whether the map is contested. The weakest foe is sought
    // only among the living who stand outside their shelter, since the others can't be struck.
    this.slots = [
      slot("lxw12", () => this.avenged),
      slot("lxw13", () => map.opponent),
      map.isContested
        ? slot("ruinsboss27", () => map.bossOwner)
        : slot("lxw14", () => weakest(map.foes.filter((foe) => !foe.isDie && !map.isSheltered(foe)))),
    ];
    const [avenged, , prey] = this.slots;
    avenged?.parts.blaze.set({ key: BattleEffect.REVENGE });
    if (prey) TweenPlugin.showBreatheTween(map.isContested ? prey.parts.attackBtn : prey.parts.head);
    for (const each of this.slots) this.parts.slots.addChild(each);
    this.parts.tools.addChild(new MapEmoticonView());
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  /** The latest of those who have felled the player, while he is there. */
  get avenged(): RoleHandler | undefined {
    // Gives undefined when nobody is owed revenge, and also when the latest killer isn't among the
    // foes on the map. An earlier killer doesn't move up in his place.
    return this.map.foes.find(({ data }) => data.id === this.revenge.latest);
  }

  override dispose(): void {
    // The news is not added to the view as a child here, so it is ended by hand.
    this.news.dispose();
    super.dispose();
  }

  protected override initEvent(): void {
    // The popup gets a function and not a list, so it can ask for the present foes again.
    this.onTap(this.parts.listBtn, () => App.ui.popup(null, MapLXWarFoeListPop, null, () => this.map.foes));
    this.addGevent(GEvent.LXW_MAP_KILL, (news: KillNews) => {
      this.revenge.hear(news, App.playerVo.uid);
      this.news.tell(Language.getString("lxw_felled", this.coloured(news.by), this.coloured(news.fallen)));
    });
    // Life and shelter change without a kill, an arrival or a departure, so the heartbeat
    // refreshes the slots too.
    this.refreshOn([QVEvent.HEARTBEAT, GEvent.LXW_MAP_KILL, GEvent.MAP_ADD_ROLE, GEvent.MAP_REMOVE_ROLE], this.refresh);
  }

  private coloured({ name, camp }: Combatant): string {
    // The name goes into markup and is escaped, or a name with a "<" could be read as a tag.
    return `<font color=${this.map.isRed(camp) ? Color.sff2d2d : Color.s48deff}>${escapeMarkup(name)}</font>`;
  }

  private refresh(): void {
    for (const slot of this.slots) slot.update();
    const [, latest, prey] = this.slots;
    // With revengeIds [7, 9] the first slot looks for 9, yet an opponent with id 7 blazes as well,
    // because any debt counts here. An empty slot looks up 0.
    const isOwed = this.revenge.revengeIds.includes(latest?.role?.data.id ?? 0);
    latest?.parts.blaze.set({ key: isOwed ? BattleEffect.REVENGE : undefined });
    // The button shows only while the boss's owner is among the foes. An owner on the player's own
    // side, or none at all, hides it.
    prey?.parts.attackBtn.set({ visible: this.map.foes.some((foe) => foe === this.map.bossOwner) });
    this.updateTipData();
  }

  private toggleTip(slot: FoeSlot): void {
    // A second tap on the same slot closes the tip, and a tap on another moves it there.
    this.told = this.told === slot ? undefined : slot;
    this.updateTipData();
  }

  private updateTipData(): void {
    const { tipGroup, nameTxt, capTxt, guildTxt } = this.parts;
    // The slot is remembered and not its role, so the tip follows whoever fills the slot now. It
    // hides while the slot is empty and returns when somebody fills it.
    const record = this.told?.role?.data;
    tipGroup.visible = record !== undefined;
    if (!record) return;
    const none = Language.getString("public030");
    nameTxt.richText = Language.getString("public020", escapeMarkup(record.name || none));
    const guild = record.id === App.playerVo.uid ? App.family.familyInfo.n : record.familyn;
    capTxt.richText = Language.getString("public018", StringUtil.formatNumber_4(record.cap));
    guildTxt.richText = Language.getString("public021", escapeMarkup(guild || none));
  }
}

function weakest(foes: readonly RoleHandler[]): RoleHandler | undefined {
  const life = ({ data }: RoleHandler) => data.attr.t_lefthp;
  // Sorts a copy, as the given list is read-only. Lives of 300, 120 and 800 give the foe with 120;
  // an empty list gives undefined.
  return [...foes].sort((a, b) => life(a) - life(b))[0];
}
