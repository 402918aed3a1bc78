/*
 * A single screen, the veteran's view after login, with nothing to open.
 */
import { defineScreens } from "./driver/sweep/defineScreens";

export default defineScreens({ screens: { veteran: {} } });
