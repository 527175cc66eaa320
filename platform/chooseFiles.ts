interface Options {
  /** Comma-separated types, as in the `accept` attribute of a file input. */
  accept: string;
  multiple?: boolean;
  /** Makes phones open this camera instead of the file picker. */
  capture?: "user" | "environment";
}

/** Opens the browser's file picker. Resolves with an empty list if it was cancelled. */
export function chooseFiles({ accept, multiple = false, capture }: Options): Promise<File[]> {
  const field = document.createElement("input");
  Object.assign(field, { type: "file", accept, multiple, hidden: true });
  if (capture) field.setAttribute("capture", capture);
  document.body.append(field); // some browsers fire no events for a detached element
  return new Promise((resolve) => {
    const finish = () => {
      field.remove();
      resolve([...(field.files ?? [])]);
    };
    field.addEventListener("change", finish);
    field.addEventListener("cancel", finish);
    field.click();
  });
}
