/*
 * Reads a protocol file both as a loaded module and as syntax, and joins the two into a list of
 * messages. A walk over the syntax finds calls of `request` and `push` and takes the name, type
 * text and note from the source; the id is then looked up in the exports under the same names.
 * Card operations contain no such call, so they come from the exports alone and follow at the end.
 */
import { readFileSync } from "node:fs";
import { pathToFileURL } from "node:url";
import { parseSync, Visitor } from "vite";

export interface Message {
  kind: "request" | "push";
  id: number;
  name: string;
  /** The arguments or the payload, as the source gives their type. */
  shape: string;
  note: string;
}

type Exports = Record<string, Record<string, unknown> | undefined>;

/** The messages of a protocol file. Ids come from the loaded module; types and notes exist only in its text. */
export async function declaredMessages(file: string): Promise<Message[]> {
  const source = readFileSync(file, "utf8");
  const exports: Exports = await import(pathToFileURL(file).href);
  const { program, comments } = parseSync(file, source);
  const messages: Message[] = [];
  let group = "";

  const noteBefore = (start: number) => {
    // A comment counts only if nothing but white space lies between it and the property, so a note
    // never comes from an earlier member.
    const comment = comments.find(({ end }) => end <= start && source.slice(end, start).trim() === "");
    return oneLine(comment?.value.replace(/^\s*\*+/gm, "") ?? "");
  };

  new Visitor({
    VariableDeclarator({ id }) {
      // A declarator is visited before the properties inside it, so `group` already holds their
      // object's name.
      if (id.type === "Identifier") group = id.name;
    },
    Property({ key, value, start }) {
      if (key.type !== "Identifier" || value.type !== "CallExpression" || value.callee.type !== "Identifier") return;
      const kind = value.callee.name;
      if (kind !== "request" && kind !== "push") return;
      const id = exports[group]?.[key.name];
      // Happens when the object is not exported, for instance. Throwing is better than a list that
      // silently lacks a message.
      if (typeof id !== "number") throw new Error(`${file} does not export ${group}.${key.name}`);
      const type = value.typeArguments?.params[0];
      const shape = type ? oneLine(source.slice(type.start, type.end)) : "";
      messages.push({ kind, id, name: `${group}.${key.name}`, shape, note: noteBefore(start) });
    },
  }).visit(program);

  return [...messages, ...cardOperations(exports)];
}

/** A card system declares its requests as patterns, in an export named like `pinionOperations`. */
function cardOperations(exports: Exports): Message[] {
  return Object.entries(exports)
    .filter(([group]) => group.endsWith("Operations"))
    .flatMap(([group, operations = {}]) =>
      Object.entries(operations).flatMap(([name, operation]): Message[] => {
        if (!Array.isArray(operation)) return [];
        // For example, `[7, "id", 1]` gives the id 7 and the shape `[id, 1]`.
        const [id, ...pattern] = operation;
        const shape = JSON.stringify(pattern).replaceAll('"', "").replaceAll(",", ", ");
        return [{ kind: "request", id, name: `${group}.${name}`, shape, note: "" }];
      }),
    );
}

function oneLine(text: string): string {
  // Comments have to go before line breaks are folded into spaces. The `s` flag lets one span
  // several lines.
  return text
    .replace(/\/\*.*?\*\//gs, "")
    .replace(/\s+/g, " ")
    .trim();
}
