export { arcadeLegalDirectUrl, type LegalDocKind as LegalDoc } from './legalAddresses';
