-- The player was asked for a reminder now and then. So there are at most five in the four weeks after a visit, then
-- silence, and hardly any for those who come every day or two. The levels keep it from naming what is still locked.

-- The last gift of the row is the largest, and a missed day would start the row over.
function getDay_1_0()
  if calendar_day_progress == 6 then return "calendar_reset" end
end

function getDay_3_0() return "gift_coins" end
function getDay_7_0() return "gift_chest" end

-- What is most worth coming back for. The help is for a level that was begun and left.
function getDay_14_0()
  if unguessed_words_percent > 0 and unguessed_words_percent < 100 then return "word_help" end
  if has_daily_level_complete_this_week then return "daily_level" end
  if max_level_id >= 9 and has_free_spins then return "free_spin" end
  if max_level_id >= 6 and can_aquarium_item_buy then return "aquarium_item" end
  if max_level_id >= 5 and reward_remain_levels >= 1 and reward_remain_levels <= 2 then return "pack_chest" end
  return "next_level"
end

function getDay_28_0() return "gift_chest" end
