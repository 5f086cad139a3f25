/*
 * Signs people in by a code for their phone number. Sending puts a fresh code on the number's
 * record and prints it on the console; verifying checks that record, uses the code up, and opens a
 * session. The two routes share one record for each number, which also holds the times of recent
 * sends and tries. A code therefore has its own limit of tries, and the number has another that a
 * new code does not reset.
 */
import { randomInt } from 'node:crypto';
import { signInUser } from './accounts.ts';
import type { GemWorld } from './gems.ts';
import { fieldsOf, json, textOf } from './http.ts';
import type { Route } from './router.ts';
import { adoptGuest } from './signIn.ts';

/**
 * A new send replaces the whole object, so the older code dies and the tries start again at five.
 */
type SmsCode = { code: string; expiresAt: number; attemptsLeft: number };

/** What one phone number has waiting, and when it was last busy. */
type Phone = { pending?: SmsCode; sends: number[]; attempts: number[] };

type Sms = {
  phones: Map<string, Phone>;
  /** What the console has shown, the newest last. */
  printed: { phone: string; code: string }[];
};

/** Fictional numbers that always get the same code. Given when the gateway starts, never built in. */
export type TestLogin = { phones: readonly string[]; code: string };

type SmsWorld = GemWorld & {
  sms: Sms;
  testLogin: TestLogin | undefined;
  print: (line: string) => void;
};

export const SMS_CODE_LIFETIME_MS = 5 * 60 * 1000;
export const RATE_WINDOW_MS = 10 * 60 * 1000;
const ATTEMPTS_PER_CODE = 5;
const SENDS_PER_WINDOW = 5;
const ATTEMPTS_PER_WINDOW = 15;

export function createSms(): Sms {
  return { phones: new Map(), printed: [] };
}

/**
 * Stores the record at once, so that what the caller changes on it is still there for the next
 * request.
 */
function phoneOf(sms: Sms, number: string): Phone {
  const phone = sms.phones.get(number) ?? { sends: [], attempts: [] };
  sms.phones.set(number, phone);
  return phone;
}

/** Notes one more use, unless the number has had its share of them lately. */
function mayUse(uses: number[], limit: number): boolean {
  const now = Date.now();
  // The times are in ascending order, so the outdated ones are all at the front. With a limit of 5
  // and uses at minutes 0, 1, 2, 3 and 4, a use at minute 5 is refused; at minute 10 the first one
  // drops out and there is room again. A refused use is not noted and does not prolong the wait.
  while (uses[0] !== undefined && uses[0] <= now - RATE_WINDOW_MS) uses.shift();
  if (uses.length >= limit) return false;
  uses.push(now);
  return true;
}

/**
 * A plus sign and 7 to 15 digits, the first not zero. The value must match as a whole: spaces or a
 * line break at the end make it undefined, and nothing is trimmed.
 */
const phoneNumberOf = (value: unknown) =>
  /^\+[1-9]\d{6,14}$/.exec(typeof value === 'string' ? value : '')?.[0];

const testCodeOf = ({ testLogin }: SmsWorld, number: string): string | undefined =>
  testLogin?.phones.includes(number) ? testLogin.code : undefined;

const refuse = (status: number, code: string, error: string) => json(status, { code, error });
const invalidPhone = () => refuse(400, 'invalid_phone', 'Not a phone number with its country code');

export const smsRoutes: Route<SmsWorld>[] = [
  {
    method: 'POST',
    path: '/dovex/auth/sms/send',
    answer: (world, request) => {
      const number = phoneNumberOf(fieldsOf(request.body).phone);
      if (number === undefined) return invalidPhone();
      const phone = phoneOf(world.sms, number);
      if (!mayUse(phone.sends, SENDS_PER_WINDOW)) {
        return refuse(429, 'sms_send_rate_limited', 'Too many codes for this number');
      }
      const testCode = testCodeOf(world, number);
      // Padding keeps small draws at six digits: 42 becomes 000042.
      const code = testCode ?? String(randomInt(1_000_000)).padStart(6, '0');
      phone.pending = {
        code,
        expiresAt: Date.now() + SMS_CODE_LIFETIME_MS,
        attemptsLeft: ATTEMPTS_PER_CODE,
      };
      // The fixed code of a test number is neither printed nor kept in the list.
      if (testCode === undefined) {
        world.print(`SMS code for ${number}: ${code}`);
        world.sms.printed.push({ phone: number, code });
      }
      return json(200, { ok: true });
    },
  },
  {
    method: 'POST',
    path: '/dovex/auth/sms/verify',
    answer: (world, request) => {
      const fields = fieldsOf(request.body);
      const number = phoneNumberOf(fields.phone);
      if (number === undefined) return invalidPhone();
      const given = textOf(fields.code);
      const hasOrigin = textOf(fields.shell_origin) !== undefined;
      // A test number may leave out the origin, but never the code. Being refused here costs no
      // try, as counting starts below.
      if (given === undefined || !(hasOrigin || testCodeOf(world, number))) {
        return refuse(400, 'invalid_request', 'A code and the origin are needed');
      }

      const phone = phoneOf(world.sms, number);
      // Counted before the code is looked at, so tries without a waiting code count too.
      if (!mayUse(phone.attempts, ATTEMPTS_PER_WINDOW)) {
        return refuse(429, 'otp_verify_rate_limited', 'Too many attempts for this number');
      }
      const { pending } = phone;
      if (!pending || pending.expiresAt <= Date.now()) {
        return refuse(400, 'otp_expired_or_missing', 'No code is waiting for this number');
      }
      // Checked before counting down: the fifth try brings the counter from 1 to 0 and may still
      // succeed, and the sixth stops here.
      if (pending.attemptsLeft === 0) {
        return refuse(400, 'otp_max_attempts_exceeded', 'This code was tried too often');
      }
      pending.attemptsLeft -= 1;
      if (given !== pending.code) return refuse(400, 'otp_invalid', 'Wrong code');
      // Cleared before the session opens, so one code gives one session.
      phone.pending = undefined;

      const { user, token } = signInUser(world.accounts, 'phone', number);
      adoptGuest(world, fields.guestToken, user);
      return json(200, { token });
    },
  },
];
