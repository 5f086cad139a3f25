/*
 * Spanish landing page text: a brand name, a headline with its call to action, and short feature
 * titles each paired with a description.
 */
import type { Texts } from '../texts';

/**
 * The values of brand.name, m1.h1 and m1.sub contain HTML tags, so they need to be rendered as
 * markup; shown as plain text, the tags would appear on screen. Go by the value rather than the
 * key: feat.translate holds the vaccine reminder text.
 */
export const qebLandingMessages: Texts = {
  'brand.name': 'AI <em>Nolvane</em>',
  'brand.sub': 'Nolvane',
  'm1.h1': 'Conoce a tu<br><span class="grad">AI Nolvane</span>',
  'm1.sub':
    'Salud, rutinas, presupuesto, compras: déjaselo todo<br>a tu QEB. Tú solo disfruta los mimos.',
  'm1.cta': 'Contratar un mayordomo',
  'feat.health': 'Salud al día',
  'feat.health.desc': 'Detecta problemas a tiempo',
  'feat.budget': 'Presupuesto',
  'feat.budget.desc': 'Los gastos de cada mes',
  'feat.shop': 'Ayuda para comprar',
  'feat.shop.desc': 'Elige buenos productos',
  'feat.album': 'Álbum de mascota',
  'feat.album.desc': 'Guarda las mejores fotos',
  'feat.compare': 'Comparar precios',
  'feat.compare.desc': 'Compara antes de comprar',
  'feat.translate': 'Aviso de vacunas',
  'feat.translate.desc': 'Te avisa a tiempo',
};
