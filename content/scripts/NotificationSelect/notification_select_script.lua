-- At most one reminder a day, and none once the player has played that day. After the last visit there are up to six in
-- four weeks, then silence. The levels keep it from naming what is still locked.

-- What is most worth coming back for.
local function reminder()
  if has_daily_level_complete_this_week then return "daily_level" end
  if max_level_id >= 9 and has_free_spins then return "free_spin" end
  if max_level_id >= 6 and can_aquarium_item_buy then return "aquarium_item" end
  if max_level_id >= 5 and reward_remain_levels >= 1 and reward_remain_levels <= 2 then return "pack_chest" end
  return "next_level"
end

-- In the middle of a row of daily gifts the player comes every day anyway, and is only reminded of the last and largest
-- one.
function getDay_1_0()
  if calendar_day_progress == 6 then return "calendar_reset" end
  if calendar_day_progress < 2 then return reminder() end
end

-- Only for a level that was begun and left.
function getDay_2_0()
  if unguessed_words_percent > 0 and unguessed_words_percent < 100 then return "word_help" end
end

function getDay_3_0() return "gift_coins" end
function getDay_7_0() return "gift_chest" end
function getDay_14_0() return reminder() end
function getDay_28_0() return "gift_chest" end
