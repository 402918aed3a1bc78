import type { EventName } from "@/core/events/DispatcherManager";

/** Growth that can earn or end an offer, such as a mount's new star. After each, the top bar checks all its buttons. */
export const privilegeWatch = new Set<EventName>();
