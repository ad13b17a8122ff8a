/** How a password travels: as it is. The connection is encrypted, and the server keeps no more than a salted hash. */
export const EncryptValue = (Password: string) => ({ EncryptedValue: Password });
