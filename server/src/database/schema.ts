/*
 * Brings a database to the current schema before its first use. The stored `user_version` counts
 * the migrations already applied, and the entries of `CHANGES` after that number are run. Tables,
 * migrations, indexes and the new version number are saved in one transaction, so a failed start
 * leaves the file as it was.
 */
import type Sqlite from "libsql"
import { INDEXED_FIELDS } from "./owners.ts"

/**
 * Runs at every start, so each statement has to do nothing when its object or row exists.
 */
const TABLES = `
  CREATE TABLE IF NOT EXISTS records (
    place INTEGER PRIMARY KEY,
    collection TEXT NOT NULL,
    key NOT NULL,
    ownerCollection TEXT,
    owner,
    time REAL,
    record TEXT NOT NULL CHECK (json_valid(record)),
    UNIQUE (collection, key),
    FOREIGN KEY (ownerCollection, owner) REFERENCES records (collection, key) ON DELETE CASCADE
  );
  CREATE INDEX IF NOT EXISTS recordsOfOwner ON records (ownerCollection, owner, collection, time);
  CREATE TABLE IF NOT EXISTS lastId (value INTEGER NOT NULL);
  INSERT INTO lastId SELECT 0 WHERE NOT EXISTS (SELECT * FROM lastId);

  -- Files whose record is gone, whatever has taken it along, until they are removed too.
  CREATE TABLE IF NOT EXISTS forgottenFiles (name TEXT PRIMARY KEY);
  CREATE TRIGGER IF NOT EXISTS forgetFile AFTER DELETE ON records WHEN old.collection = 'media'
  BEGIN INSERT OR IGNORE INTO forgottenFiles VALUES (old.key); END;
`

/**
 * Migrations of stored records, oldest first. Only add to the end; never change an existing one.
 */
const CHANGES = [
  `
  -- A push token belongs to one account, and is found by itself.
  INSERT OR REPLACE INTO records (collection, key, ownerCollection, owner, record)
    SELECT 'pushTokens', token.value, 'accounts', account.key,
      json_object('appUserId', account.key)
    FROM records AS account, json_each(account.record, '$.pushTokens') AS token
    WHERE account.collection = 'accounts';
  -- Nobody was asked to prove an address before: those in use stay good.
  UPDATE records SET record = json_remove(json_set(record,
    '$.provenEmail', record ->> 'email', '$.provenPhone', record ->> 'phone'), '$.pushTokens')
    WHERE collection = 'accounts';
  `,
]

/**
 * An expression such as "accounts.email" has to be the same as in the queries, or the index isn't
 * used.
 */
const createIndexes = Object.entries(INDEXED_FIELDS)
  .flatMap(([collection, fields]) =>
    fields.map(
      field => `CREATE INDEX IF NOT EXISTS "${collection}.${field}" ON records
        (record ->> '${field}') WHERE collection = '${collection}';`,
    ),
  )
  .join("\n")

/**
 * Returns the first column of the first row, or NaN if there is no row.
 */
const readNumber = (sqlite: Sqlite.Database, sql: string) =>
  Number((sqlite.prepare(sql).raw().all() as unknown[][])[0]?.[0])

/** Creates the tables, or migrates those of an older version, in one transaction. */
export const prepareSchema = (sqlite: Sqlite.Database) => {
  const isNew = readNumber(sqlite, "SELECT count(*) FROM sqlite_master") === 0
  // A new file gets the current tables and has nothing to migrate, so it counts as up to date.
  // With one migration, version 0 runs `slice(0)`, the whole list, and version 1 runs none.
  const version = isNew ? CHANGES.length : readNumber(sqlite, "PRAGMA user_version")
  if (version > CHANGES.length)
    throw new Error(
      "The data were written by a newer version of the local services. Update the project, or start with --reset to begin anew: the newer data are kept.",
    )
  // Overwrites deleted text in the file.
  sqlite.exec("PRAGMA foreign_keys = ON; PRAGMA secure_delete = ON; BEGIN")
  try {
    // The migrations need the tables, and the indexes come last so that they are built from
    // migrated records.
    sqlite.exec(TABLES + CHANGES.slice(version).join("") + createIndexes)
    sqlite.exec(`PRAGMA user_version = ${CHANGES.length}; COMMIT`)
  } catch (error) {
    // SQLite ends the transaction itself on some errors. A ROLLBACK would then fail and hide the
    // real cause.
    if (sqlite.inTransaction) sqlite.exec("ROLLBACK")
    throw error
  }
}
