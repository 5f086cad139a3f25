import { sitePage } from './sitePage.ts';

/**
 * Stands in for Google's own page: whoever sits before it says who they are, or says no. The page then
 * closes itself. A phone's browser can't, and goes to the app's own address instead.
 */
export function googlePage(isOpen: boolean, returnAddress: string): string {
  const content = isOpen
    ? `<h1>Sign in with Google</h1>
<p>This page plays Google in the local world. Any address is an account.</p>
<form>
  <label>E-mail <input name="email" type="email" value="player@example.com" required></label>
  <button name="approve">Continue</button>
  <button name="deny" formnovalidate>No, thanks</button>
</form>`
    : `<h1>This page has expired</h1><p>Go back to the app and start again.</p>`;
  return sitePage(
    'Sign in with Google',
    `<style>
  form { display: grid; gap: 12px; margin-top: 24px; }
  label { display: grid; gap: 4px; }
  input, button {
    min-height: 48px; padding: 0 14px; font: inherit;
    border: 1px solid #8e918f; border-radius: 12px; background: none; color: inherit;
  }
  button { font-weight: 600; }
  button[name=approve] { border-color: #1a73e8; background: #1a73e8; color: #fff; }
</style>
${content}
<script>
  document.forms[0]?.addEventListener('submit', async (event) => {
    event.preventDefault();
    const body = JSON.stringify({
      user_code: new URLSearchParams(location.search).get('user_code'),
      email: event.target.email.value,
      approve: event.submitter.name === 'approve',
    });
    await fetch(location.pathname, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body,
    });
    window.close();
    if (!window.closed) location.href = ${JSON.stringify(returnAddress)};
  });
</script>`,
  );
}
