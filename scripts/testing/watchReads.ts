import * as requests from "core/api/request";
import { Agreement } from "../../e2e/agreed/agreement";

/** Answers whose reader also serves others with more fields, which these screens don't use. */
const shared = /\/connect\/.*\bopportunit|\/shelter\/.*\.author\b/;

/**
 * Reports fields that the app reads from our server's answers although the contract doesn't have them: other servers
 * don't send them.
 */
export function watchReads(report: (fault: string) => void) {
  const agreement = new Agreement(true);
  const { readAnswer } = requests;
  jest.spyOn(requests, "readAnswer").mockImplementation((answer, request) => {
    const json = readAnswer(answer, request);
    const known = agreement.find(request.method, request.path);
    const watch = (field: string, fault: string, record: object) => {
      if (fault === "is missing" || shared.test(`${request.path} ${field}`)) return;
      const name = field.replace(/.*\./, "") as keyof typeof record;
      const value = record[name];
      const get = () => {
        report(`${known?.name}: ${field} ${fault}`);
        return value;
      };
      // Copying a whole record doesn't count as reading the field.
      Object.defineProperty(record, name, { get, enumerable: false });
    };
    if (known) agreement.cut(known, "answer", json, watch);
    return json;
  });
}
