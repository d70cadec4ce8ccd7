-- A player who has a portrait, and the ways to it.
require "way/veteran"

function withPortrait(options)
    comeBack(6, options)
    dismiss()
end

function openProfile()
    tapSoon "ProfileButton"
    run(0.7)
end

function openPortraits()
    tapSoon "PortraitButton"
    run(0.7)
end

function closeDialog()
    back()
    run(0.6)
end

-- These read the saved profile.
function profileName() return saved("_Profile_UserProfile"):match '"Name":"(.-)"' end
function portrait() return tonumber(saved("_Profile_UserProfile"):match '"Id":(%d+)') end

function owns(id)
    return (saved "_Profile_Avatars" or ""):match('"Id":' .. id .. ',[^}]*"IsUnlocked":(%a+)') == "true"
end
