#pragma once

// Moments of inertia of homogeneous bodies in kg·m², from kilograms and metres. An axis passes through the
// body's centre unless the name says otherwise.

double PointMoment(double mass, double distance);
double BoxMoment(double mass, double edge1, double edge2); // the edges that lie across the axis
double HollowSphereMoment(double mass, double radius);     // its wall is thin
double SolidBallMoment(double mass, double radius);
double CylinderMomentAlong(double mass, double radius); // about its axis of symmetry
double CylinderMomentAcross(double mass, double radius, double length);

// The rod has no thickness and lies across the axis.
double RodMoment(double mass, double length);
double RodMomentAboutEnd(double mass, double length);
