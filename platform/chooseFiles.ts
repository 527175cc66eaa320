interface Options {
  /** Types with commas between them, as in the `accept` of a file field. */
  accept: string;
  multiple?: boolean;
  /** The camera that phones open instead of their files. */
  capture?: "user" | "environment";
}

/** Opens the browser's file chooser. Gives no files when it was closed. */
export function chooseFiles({ accept, multiple = false, capture }: Options): Promise<File[]> {
  const field = document.createElement("input");
  Object.assign(field, { type: "file", accept, multiple, hidden: true });
  if (capture) field.setAttribute("capture", capture);
  document.body.append(field); // some browsers tell nothing about a field outside the page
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
