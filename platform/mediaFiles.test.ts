import { mediaFiles } from "./mediaFiles";
import { DownloadRefused } from "./mediaFolder";

const mockDownload = jest.fn();
const mockDelete = jest.fn();
let mockContent = "";

jest.mock("expo-file-system", () => ({
  Paths: { document: "file:///documents" },
  Directory: class {
    create() {}
  },
  File: class {
    static createDownloadTask = (_: string, file: unknown) => ({ downloadAsync: () => mockDownload(file) });
    exists = true;
    size = 7;
    uri: string;
    constructor(_: unknown, name: string) {
      this.uri = `file:///documents/${name}`;
    }
    delete = mockDelete;
    open = () => ({
      readBytes: (length: number) => new Uint8Array(Buffer.from(mockContent).subarray(0, length)),
      close() {},
    });
  },
}));

beforeEach(() => {
  mockDelete.mockReset();
  mockDownload.mockReset().mockImplementation(async (file) => file);
});

const keep = () => mediaFiles.keep("https://a.test/song.mp3", "1.mp3");

test.each([
  ["Android", "UnableToDownloadException: Unable to download a file: HTTP 404"],
  ["iOS", "Unable to download a file: server returned HTTP 404"],
])("why a server gave no file is known on %s", async (_, message) => {
  mockDownload.mockRejectedValue(new Error(message));
  await expect(keep()).rejects.toEqual(new DownloadRefused(404));
  expect(mockDelete).toHaveBeenCalled();
});

test("a page that comes in place of a lecture isn't kept", async () => {
  mockContent = "ID3\u0004 a lecture";
  expect(await keep()).toEqual({ path: "/documents/1.mp3", size: 7 });
  for (mockContent of ["<!doctype html>", "\uFEFF\n <html>", '{"error":"gone"}']) {
    mockDelete.mockReset();
    await expect(keep()).rejects.toThrow("A page came");
    expect(mockDelete).toHaveBeenCalled();
  }
});
