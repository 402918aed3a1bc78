/*
 * Creates the one resource manager that all importing modules share.
 */
import { ResourceManager } from "./ResourceManager";

export const resources = /* @__PURE__ */ new ResourceManager();
