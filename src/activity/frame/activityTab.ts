/*
 * Describes an activity as a tab: its page is looked up by type, while button, parameters and dot
 * are bound to this one activity.
 */
import type { Tab } from "@/widgets/kit/Tab";
import type { FunnyVo } from "../model/FunnyVo";
import { FunnyBagView } from "../tiers/views/FunnyBagView";
import { activityPageOf } from "./activityPages";
import { ACTIVITY_EVENTS, activityRedPoint } from "./activityRedPoint";
import { FunnyTopBtn } from "./FunnyTopBtn";

/**
 * Makes a new list at each call, for types without a page of their own.
 */
const listOfTiers = () => new FunnyBagView();

/** An activity as a tab of any `TabFrame`: its page comes from `addActivityPages`. */
export function activityTab(activity: FunnyVo): Tab {
  const { id, type } = activity;
  // Keyed by `id`, so two activities of the same type remain separate tabs.
  return {
    key: id,
    label: "activity_title",
    name: `activity_${type}`,
    button: () => new FunnyTopBtn(activity),
    page: activityPageOf(type).page ?? listOfTiers,
    params: [activity],
    redDot: { check: () => activityRedPoint(activity), events: ACTIVITY_EVENTS },
  };
}
