/*
 * Tests `keep` with a fake file system, where `mockDownload` decides how a download ends and
 * `mockContent` what the file contains. Failed downloads and pages received instead of media must
 * be rejected and their files deleted.
 */
import { mediaFiles } from "./mediaFiles";
import { DownloadRefused } from "./mediaFolder";

/**
 * Jest moves `jest.mock` above the imports, and its factory may only refer to outer variables
 * whose names start with "mock".
 */
const mockDownload = jest.fn();
const mockDelete = jest.fn();
const mockMove = jest.fn();
let mockContent = "";

jest.mock("expo-file-system", () => ({
  Paths: { document: "file:///documents", cache: "file:///cache" },
  Directory: class {
    uri: string;
    constructor(...parts: string[]) {
      this.uri = parts.join("/");
    }
    create() {}
  },
  File: class {
    static createDownloadTask = (_: string, file: unknown) => ({ downloadAsync: () => mockDownload(file) });
    /**
     * Each fake file exists, so the cleanup after an error has something to delete.
     */
    exists = true;
    size = 7;
    uri: string;
    constructor(folder: string | { uri: string }, name: string) {
      this.uri = `${typeof folder === "string" ? folder : folder.uri}/${name}`;
    }
    move = mockMove;
    delete = mockDelete;
    open = () => ({
      readBytes: (length: number) => new Uint8Array(Buffer.from(mockContent).subarray(0, length)),
      close() {},
    });
  },
}));

beforeEach(() => {
  mockDelete.mockReset();
  // `mockReset` also removes the implementation, so a successful download is set up again for each
  // test.
  mockDownload.mockReset().mockImplementation(async (file) => file);
});

const keep = () => mediaFiles.keep("https://a.test/song.mp3", "1.mp3");

test.each([
  ["Android", "UnableToDownloadException: Unable to download a file: HTTP 404"],
  ["iOS", "Unable to download a file: server returned HTTP 404"],
])("recognizes the HTTP status of a failed download on %s", async (_, message) => {
  mockDownload.mockRejectedValue(new Error(message));
  await expect(keep()).rejects.toEqual(new DownloadRefused(404));
  expect(mockDelete).toHaveBeenCalled();
});

test("an HTML page instead of the file isn't stored", async () => {
  mockContent = "ID3\u0004 a lecture";
  expect(await keep()).toEqual({ path: "/documents/offline_media/1.mp3", size: 7 });
  // An incomplete file only ever exists in the cache.
  expect(mockDownload).toHaveBeenLastCalledWith(expect.objectContaining({ uri: "file:///cache/1.mp3" }));
  expect(mockMove).toHaveBeenCalled();
  // The loop assigns to `mockContent` itself, from which the fake file reads. A byte order mark or
  // white space before the tag must not hide a page.
  for (mockContent of ["<!doctype html>", "\uFEFF\n <html>", '{"error":"gone"}']) {
    mockDelete.mockReset();
    await expect(keep()).rejects.toThrow("Received a page");
    expect(mockDelete).toHaveBeenCalled();
  }
});
