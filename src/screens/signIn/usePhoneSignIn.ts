import { useState } from 'react';

import { at, type ArcadeTextKey } from '@/data/locale/arcadeCatalog';
import { findCoreText } from '@/data/locale/coreText';
import { deviceDialCountry, toE164, toPlainSigns } from '@/data/signIn/dialCountries';
import { sendSmsCode, verifySmsCode } from '@/data/signIn/loginApi';

export const CODE_LENGTH = 6;

export type SignInEvents = {
  /** Null when a new attempt begins. */
  onError: (text: string | null) => void;
  onSignedIn: () => void;
};

const errorText = (
  { messageKey = '', message }: { messageKey?: string; message: string },
  otherwise: ArcadeTextKey,
): string => findCoreText(messageKey) || message || at(otherwise);

/** Sign-in by phone number: first the number, then the code that was sent to it. */
export function usePhoneSignIn({ onError, onSignedIn }: SignInEvents) {
  const [country, setCountry] = useState(deviceDialCountry);
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  const [sentTo, setSentTo] = useState<string>();
  const [running, setRunning] = useState<'send' | 'verify' | null>(null);

  async function during<T>(step: 'send' | 'verify', request: Promise<T>): Promise<T> {
    setRunning(step);
    onError(null);
    const result = await request;
    setRunning(null);
    return result;
  }

  /** Also for another code, when the first does not arrive or no longer counts. */
  async function send(): Promise<void> {
    const number = toE164(phone, country);
    if (!number) return onError(at('arcade.signin.errPhone'));
    setCode('');
    const result = await during('send', sendSmsCode(number));
    if (result.kind === 'error') return onError(errorText(result, 'arcade.signin.errSend'));
    setSentTo(number);
  }

  async function verify(): Promise<void> {
    if (!sentTo || code.length !== CODE_LENGTH) return onError(at('arcade.signin.errCode'));
    const result = await during('verify', verifySmsCode({ phone: sentTo, code }));
    if (result.ok) onSignedIn();
    else if (!result.stale) onError(errorText(result, 'arcade.signin.errVerify'));
  }

  return {
    country,
    setCountry,
    phone,
    setPhone,
    code,
    /** Takes the digits alone: a code is often pasted with a blank in its middle. */
    setCode: (text: string) =>
      setCode(
        toPlainSigns(text)
          .replace(/[^0-9]/g, '')
          .slice(0, CODE_LENGTH),
      ),
    /** The number that the code went to; undefined until one did. */
    sentTo,
    busy: running !== null,
    isSending: running === 'send',
    send,
    verify,
    changeNumber(): void {
      setSentTo(undefined);
      setCode('');
      onError(null);
    },
  };
}

export type PhoneSignIn = ReturnType<typeof usePhoneSignIn>;
