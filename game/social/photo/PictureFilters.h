/*
 * Declares the filters of the photo mode, which inherit the tap and the remembering from
 * PictureFilterBase and supply how their effect is read and switched. Two go further: the frame
 * changes what a tap does, and depth of field has a strength and may not be offered at all.
 */
#pragma once

#include "game/social/photo/PictureFilterBase.h"

class PictureUI_Frame;

// Counts as on while a frame is chosen, even when the chooser is hidden.
class PictureFilter_Frame : public PictureFilterBase {
public:
    FIELDS(PictureFilter_Frame, pictureUI_Frame)
    bool IsOn() const override;

private:
    void _Switch(bool isActive) override;
    /// A tap shows or hides the choice; the frame stays.
    void _Apply(bool isActive) override;

    Ref<PictureUI_Frame> pictureUI_Frame;
};

/// Blurs all but the traveler who is looked at.
class PictureFilter_DepthOfField : public PictureFilterBase {
public:
    FIELDS(PictureFilter_DepthOfField)
    void Open() override;
    bool IsOn() const override;
    void OnClickBtnFilterReset() override;
    void OnClickBtnFilterResetByControlValue() override;
    // Takes the slider's position as a share of the greatest focal length, not the length itself.
    void OnFillValueChanged(float value) override;

private:
    void _Switch(bool isActive) override;
};

class PictureFilter_LineRender : public PictureFilterBase {
public:
    FIELDS(PictureFilter_LineRender)
    bool IsOn() const override;

private:
    void _Switch(bool isActive) override;
};

class PictureFilter_FilmGrain : public PictureFilterBase {
public:
    FIELDS(PictureFilter_FilmGrain)
    bool IsOn() const override;

private:
    void _Switch(bool isActive) override;
};

class PictureFilter_ColorAdjustments : public PictureFilterBase {
public:
    FIELDS(PictureFilter_ColorAdjustments)
    bool IsOn() const override;

private:
    void _Switch(bool isActive) override;
};

class PictureFilter_BlackAndWhite : public PictureFilterBase {
public:
    FIELDS(PictureFilter_BlackAndWhite)
    bool IsOn() const override;

private:
    void _Switch(bool isActive) override;
};
