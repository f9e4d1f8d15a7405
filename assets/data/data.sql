-- The content of a new save. The game runs this script once, in one transaction, when it creates the save.
-- The script stores no version, because a save without one counts as current.

create table userdata (key text primary key not null, value integer not null);
create table timedata (key text primary key not null, value integer not null);
create table system_data (key text primary key not null, value text not null);
create table trap_result (key text primary key not null, value integer not null);
create table ads_data (key text primary key not null, value integer not null);
create table achievement (
    key text primary key not null,
    value integer not null default 0,
    achieved_count integer not null default 0,
    last_achieved_count integer not null default -1 -- the index of the reward taken last
);
create table share_text (key text primary key not null, text text not null);
create table video_reward_history (key text not null, timestamp integer not null);

create table foods (type_id integer primary key, num integer not null default 0, is_new integer not null default 1);
create table recipes (type_id integer primary key);
create table traps (
    type_id integer primary key,
    level integer not null default 0,
    is_new integer not null default 1,
    hunt_count integer default 0
);
create table hunt_items (
    type_id integer primary key,
    level integer not null default 0,
    is_new integer not null default 1,
    hunt_count integer not null default 0
);
create table junk_items (
    type_id integer primary key,
    num integer not null default 0,
    is_new integer not null default 1
);
create table cooking_item_level (type_id integer primary key, level integer not null default 0);
create table dog_power (type_id integer primary key, level integer not null default 0);
create table arena (
    arena_id integer primary key,
    is_new integer not null default 1,
    is_cleared integer not null default 0
);
create table hunt_record (
    target_id integer primary key,
    hunt_count integer not null default 0,
    trap_count integer not null default 0,
    max_weight integer not null default 0,
    is_new integer not null default 1,
    did_get_big_target integer not null default 0
);
create table home_floor_items (item_id integer primary key, num integer not null default 0);
create table dog_auto_bonus (item_id integer primary key, num integer not null default 0);
create table cooking (
    type_id integer not null,
    finish_time integer not null,
    slot_id integer not null,
    genre_id integer not null,
    ad_shortcut integer not null default 0
);
create table trap_history (
    trap_time integer not null,
    result text not null,
    result_type integer not null,
    trap_id integer not null
);

-- Tables that later versions added. Migrations.cpp adds them to older saves, with the same columns.
create table "hunter_guild_users" ("name" TEXT NOT NULL DEFAULT シェフくん, "user_id" TEXT NOT NULL UNIQUE, "meat_id" INTEGER NOT NULL DEFAULT 1, "vege_id" INTEGER NOT NULL DEFAULT 501, "is_active" INTEGER NOT NULL DEFAULT 1);
create table "food_exchange" ("key" TEXT UNIQUE, "value" INTEGER);
create table "cooking_arena" ("is_cleared" INTEGER NOT NULL DEFAULT 0, "is_new" INTEGER NOT NULL DEFAULT 1, "arena_id" INTEGER NOT NULL);
create table "collabo_cooking_arena" ("is_cleared" INTEGER NOT NULL DEFAULT 0, "is_new" INTEGER NOT NULL DEFAULT 1, "arena_id" INTEGER NOT NULL);
create table "costume" ("type_id" INTEGER PRIMARY KEY NOT NULL UNIQUE);
create table "fish_exchange" ("key" TEXT UNIQUE, "value" INTEGER);
create table "dia_exchange" ("key" TEXT UNIQUE, "value" INTEGER);

-- The player's own row in the guild, and the costumes that every player owns.
insert into hunter_guild_users (name, user_id, meat_id, vege_id, is_active) values ('シェフくん', 'self', 1, 501, 1);
insert into costume (type_id) values (1), (2);

-- Rank 1, and the first goal, orders and costumes; coins, dia and hunt points come from initial_data.json.
insert into userdata (key, value) values
    ('rank', 1),
    ('last_unlocked_id', 1),
    ('main_mission_id', 1),
    ('extra_mission_id', 1),
    ('current_costume_id_chef', 1),
    ('current_costume_id_dog', 1);

-- The slingshot, which opens the first hunting place, and the first trap.
insert into hunt_items (type_id) values (1);
insert into traps (type_id) values (1);

-- Settings for ads, which the operators' settings replace when the game has downloaded them, and counters.
insert into ads_data (key, value) values
    ('launch_freq', 3),
    ('launch_counter', 0),
    ('background_resume_freq', 3),
    ('background_resume_counter', 0),
    ('huntpoint_used_freq', 2),
    ('huntpoint_used_counter', 0),
    ('huntpoint_recover_term_sec', 21600),
    ('cooking_shortcut_enable_sec', 1200),
    ('cooking_shortcut_enable_freq', 30),
    ('home_bird_next_sec', 1800),
    ('home_bird_max_count', 5),
    ('home_bird_noise_sec', 180),
    ('hunt_game_retry_interval_sec', 600),
    ('diashop_reward_ad_dia_num', 1),
    ('diashop_reward_ad_next_sec', 21600),
    ('arena_finish_freq', 3),
    ('arena_finish_counter', 0),
    ('arena_retry_freq', 3),
    ('arena_retry_counter', 0);
