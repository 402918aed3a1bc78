import { appendTo } from "@/core/utils/lists";
import { ContentError } from "./ContentError";

export interface JsonPart {
  file: string;
  value: unknown;
}

/** Merges objects by key at any depth. Anything else, lists included, may be given by one module only. */
export function mergeJson(label: string, parts: readonly JsonPart[]): unknown {
  const [first, second] = parts;
  if (!first || !second) return first?.value;
  const members = new Map<string, JsonPart[]>();
  for (const { file, value } of parts) {
    if (typeof value !== "object" || value === null || Array.isArray(value)) {
      throw new ContentError(`${second.file}: ${label} is already defined in ${first.file}`);
    }
    for (const [key, member] of Object.entries(value)) {
      appendTo(members, key, { file, value: member });
    }
  }
  return Object.fromEntries([...members].map(([key, given]) => [key, mergeJson(`${label}.${key}`, given)]));
}
