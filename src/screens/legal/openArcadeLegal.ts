import { brandOverrides } from '@/data/build/brands';
import { arcadeLegalDirectUrl, type LegalDocKind } from '@/data/legal/legalAddresses';
import { openInSystemBrowser } from '@/platform/links';
import type { OpenRoute } from '@/screens/openRoute';

/** Shows a legal document: the brand's own web page, or the one inside the app where that can't be opened. */
export async function openArcadeLegal(openRoute: OpenRoute, doc: LegalDocKind): Promise<void> {
  const address = arcadeLegalDirectUrl(doc, brandOverrides.legal);
  try {
    if (address) return void (await openInSystemBrowser(address));
  } catch {
    // then in the app
  }
  openRoute('ArcadeLegal', { doc });
}
