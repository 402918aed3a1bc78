/*
 * Plays the event's story as the pop opens, shows the boss's power or a stamp in its place, and
 * takes the player to the boss's map. The action compares the player's power with `p3`; too little
 * only leads to a question first, and both ways end in `enter`.
 */
import { App } from "@/core/App";
import type { TriggerEventTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import type { PartsOf } from "@/engine";
import { StoryPhase } from "@/guide/story/MapStoryCampObiter";
import { clearScreens } from "@/widgets/frame/clearScreens";
import { STORY_CAMP } from "../protocol";
import { BaseEventPop } from "./BaseEventPop";
import { foeEventSkin, powerDigits } from "./eventPower";

/** A boss beyond both of these has its power concealed. */
const OVERWHELMING = { power: 3_000_000, times: 1.5 };

/**
 * A missing `p3` counts as 0, which any player meets.
 */
const neededPower = ({ p3 }: TriggerEventTemp): number => Number(p3 ?? 0);

/** A story that ends in a boss fight. */
export class TaskStoryEventPop extends BaseEventPop<PartsOf<ReturnType<typeof foeEventSkin>>> {
  protected readonly actionKey = "37";

  constructor() {
    super("TaskStoryEventPop", foeEventSkin("TaskStoryEventPop"));
  }

  protected override initEventView(temp: TriggerEventTemp): void {
    const needed = neededPower(temp);
    const { frameGroup, descTxt, powerGroup, highPowerImg } = this.parts;
    frameGroup.title = Language.getString("familyboss01");
    // The story tells what the description would.
    descTxt.visible = false;
    // Both bounds must be reached. A need of 3,000,000 is hidden from a player with 2,000,000,
    // since 1.5 times that is 3,000,000, but shown to one with 2,500,000.
    highPowerImg.visible = needed >= OVERWHELMING.power && needed >= OVERWHELMING.times * App.player.totalCap;
    powerGroup.set({ visible: !highPowerImg.visible }).addChild(powerDigits(needed));
    const story = App.triggevt.getEventStoryById(temp.storyid, StoryPhase.PopOpens);
    if (story) App.story.play(story.id);
  }

  protected override act(temp: TriggerEventTemp): void {
    if (!App.scene.isCanSwitc()) return;
    const confirm = () => enter(temp);
    if (App.player.totalCap >= neededPower(temp)) confirm();
    else Alert.show(Language.getString("explore11"), { confirm, yesLabel: Language.getString("challenge56") });
  }
}

function enter({ id, p6 }: TriggerEventTemp): void {
  const [camp] = App.campaign.getCampsByType(STORY_CAMP);
  if (!camp) return;
  // The event's own map comes first; the camp's map serves only when `p6` is absent.
  const mapId = p6 ?? camp.mapid;
  App.ui.comeBackFrom(mapId);
  clearScreens();
  // Set before the scene is entered, so the map can already tell which event it belongs to.
  App.triggevt.mapEventId = id;
  App.scene.enter(mapId);
}
