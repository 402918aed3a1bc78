import { request } from "@/core/net/messages";

export const FloorRequest = {
  /** The next floor of the camp that the player is in. */
  next: request(32313),
  /** Takes a resource camp back to its first floor. */
  reset: request<[campType: number]>(32314),
};

/** Experience, gold and batch. */
export const RESOURCE_CAMPS = [84, 85, 86] as const;
export type ResourceCamp = (typeof RESOURCE_CAMPS)[number];

/** The son types of the privileges that raise each one's yield. */
export const CAMP_YIELDS: Readonly<Record<ResourceCamp, number>> = { 84: 6, 85: 7, 86: 8 };

/** The pack that raises each one's yield. */
export const CAMP_PACKS: Readonly<Record<ResourceCamp, number>> = { 84: 1, 85: 2, 86: 3 };
