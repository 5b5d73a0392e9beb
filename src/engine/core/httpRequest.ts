import { withTimeLimit } from './timeLimit';

export interface HttpAnswer {
  status: number;
  /** The parsed body, or its text where it is no JSON. */
  data: unknown;
}

/** A connection can die without a word, and the page would keep its loader. */
const answerLimit = 30_000;

export async function sendRequest(address: string, request: RequestInit = {}): Promise<HttpAnswer> {
  const end = new AbortController();
  const answer = async () => {
    const response = await fetch(address, { ...request, signal: end.signal });
    return { status: response.status, data: parseBody(await response.text()) };
  };
  try {
    return await withTimeLimit(answerLimit, answer());
  } finally {
    end.abort();
  }
}

function parseBody(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
